import { localGql } from '@/services/gql';

export const DISCUSSION_FRAGMENT = localGql(`
  fragment FeaturedDiscussionFields on FeaturedDiscussion {
    id title description status textStatus textCustomTimeFrameEnabled textStartDate textEndDate
    discussionType isFeatured participationHistoryCount
  }
`);

export const DISCUSSION_QUERY = localGql(
  `
  query getFeaturedDiscussion($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      featuredDiscussion(locale: $locale) @client {
        ...FeaturedDiscussionFields
      }
    }
  }
`,
  [DISCUSSION_FRAGMENT],
);
