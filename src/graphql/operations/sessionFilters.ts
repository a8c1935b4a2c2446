import { localGql } from '@/services/gql';

export const SESSION_FILTER_FRAGMENT = localGql(`
  fragment sessionFilterFields on SessionFilters {
    eventId id settings type __typename
  }
`);

export const GET_SESSION_FILTERS = localGql(
  `
  query getSessionFilters($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      sessionFilters(eventId: $eventId, locale: $locale) @client {
        ...sessionFilterFields
      }
    }
  }
`,
  [SESSION_FILTER_FRAGMENT],
);
