import type { OnDemandVideo } from '../../events/types';
import { type CreateArea, refuse, requireLogin } from './endpoint';

const schema = `
  type OnDemandCatalog { id: ID! sections: [OnDemandSection!] }
  type OnDemandSection { id: ID! title: String videoCount: Int sectionType: String videos: [OnDemandVideo!] }
  type OnDemandVideo {
    id: ID!
    displayName: String
    duration: Int
    thumbnail: String
    sessionId: ID
    status: String
    videoId: ID
    session: SessionDetail
  }
  input OnDemandPageInput { locale: String sectionLimit: Int sectionId: ID latestPaginationId: ID }
  enum VideoAssociationEntityType { EXHIBITOR SESSION }
  type PlaybackDetails { url: String poster: String ttl: Int }

  extend type Query {
    getAttendeeOnDemandCatalogV2(criteria: OnDemandPageInput): OnDemandCatalog
    videoOnDemandPlaybackDetails(
      videoId: ID!
      entityType: VideoAssociationEntityType!
      entityId: ID!
    ): PlaybackDetails
  }
`;

interface CatalogPage {
  sectionLimit?: number;
  /** The last video that the caller has. */
  latestPaginationId?: string;
}

/** Recordings to watch whenever one likes. */
export const createVideoArea: CreateArea = ({ documents }) => ({
  schema,
  fields: {
    getAttendeeOnDemandCatalogV2({ criteria = {} }: { criteria?: CatalogPage }, caller) {
      const { event } = requireLogin(caller);
      const { videos = [] } = event;
      const { sectionLimit = 30, latestPaginationId } = criteria;
      const start = videos.findIndex(({ id }) => id === latestPaginationId) + 1;
      const describe = (video: OnDemandVideo) => {
        const session = video.sessionId && documents.find(event.environment, 'Session', video.sessionId);
        return {
          ...video,
          videoId: video.id,
          status: 'Available',
          session: session && { id: session.id, name: session.name, start: session.startTime },
        };
      };
      return {
        id: event.id,
        sections: [
          {
            id: 'DEFAULT',
            title: 'On demand',
            sectionType: 'DEFAULT',
            videoCount: videos.length,
            videos: videos.slice(start, start + sectionLimit).map(describe),
          },
        ],
      };
    },

    videoOnDemandPlaybackDetails({ videoId }: { videoId: string }, caller) {
      const video = requireLogin(caller).event.videos?.find(({ id }) => id === videoId);
      if (!video) throw refuse('There is no such video.', '404');
      return { url: video.url, poster: video.thumbnail, ttl: 3600 };
    },
  },
});
