import { SPEAKER_FRAGMENT } from '@/graphql/operations/speakers';
import { localGql, type ResultOf } from '@/services/gql';

/**
 * Selects small pages with only those fields that a row shows, since the query's cost grows with the number of rows
 * times fields. The first featured speaker may be many pages ahead, so `firstFeatured` selects it separately.
 */
export const GET_SPEAKERS = localGql(`
  query getSpeakers(
    $eventId: ID!, $searchTerm: String, $sortBy: [String!], $cursor: String, $locale: String, $featured: Boolean
  ) {
    event(eventId: $eventId) @client {
      id
      speakersPaginated(
        searchTerm: $searchTerm, sortBy: $sortBy, limit: 25, cursor: $cursor, locale: $locale
        featuredSpeaker: $featured
      ) @client {
        id
        paginatedData: speakers @client { id firstName lastName company title isFeaturedSpeaker profileImage }
        pageInfo { id cursor hasNextPage }
      }
      firstFeatured: speakersPaginated(
        searchTerm: $searchTerm, limit: 1, locale: $locale, featuredSpeaker: true
      ) @client {
        id
        speakers @client { id }
      }
    }
  }
`);

type SpeakerPage = NonNullable<ResultOf<typeof GET_SPEAKERS>['event']>['speakersPaginated'];
export type ListedSpeaker = SpeakerPage['paginatedData'][number];

export const GET_SPEAKER_INFO = localGql(
  `query getSpeakerInfo($eventId: ID!, $speakerId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      appConfig @client { id settings webConfig }
      speaker(id: $speakerId, locale: $locale) @client {
        ...SpeakerFields
        sessions(locale: $locale) @client { id name locationName categoryName startTime endTime isInSchedule }
      }
    }
  }`,
  [SPEAKER_FRAGMENT],
);

export type SpeakerInfo = NonNullable<NonNullable<ResultOf<typeof GET_SPEAKER_INFO>['event']>['speaker']>;
