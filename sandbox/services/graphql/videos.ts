/*
 * Lists the recordings of the caller's event page by page, in a single section, and returns the
 * playback details of one of them. Both fields read the videos from the event of the login, so
 * recordings of other events can't be found.
 */
import type { OnDemandVideo } from '../../events/types';
import { type CreateResolvers, createServiceError, requireLogin } from './endpoint';

interface CatalogPage {
  sectionLimit?: number;
  /** The id of the last video that the client has already loaded. */
  latestPaginationId?: string;
}

/** The recordings that attendees can watch at any time. */
export const createVideoResolvers: CreateResolvers = ({ documents, origin }) => ({
  fields: {
    getAttendeeOnDemandCatalogV2({ criteria = {} }: { criteria?: CatalogPage }, caller) {
      const { event } = requireLogin(caller);
      const { videos = [] } = event;
      const { sectionLimit = 30, latestPaginationId } = criteria;
      // Starts after the last loaded video: if that is at position 29, the page starts at 30.
      // Without an id, or with an unknown one, findIndex returns -1 and adding 1 leads back to the
      // first video.
      const start = videos.findIndex(({ id }) => id === latestPaginationId) + 1;
      const describe = (video: OnDemandVideo) => {
        // Not every video belongs to a session; for one that doesn't, the lookup is skipped and
        // `session` stays empty.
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
      if (!video) throw createServiceError('There is no such video.', '404');
      return { url: `${origin}/streams/recording.m3u8`, poster: video.thumbnail, ttl: 3600 };
    },
  },
});
