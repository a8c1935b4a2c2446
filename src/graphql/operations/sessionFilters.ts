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

export const SESSION_CUSTOM_FIELDS_FRAGMENT = localGql(`
  fragment sessionCustomFieldsKeys on SessionCustomFields {
    customFields eventId id type
  }
`);

export const GET_SESSION_CUSTOM_FIELDS = localGql(
  `
  query getSessionCustomFields($eventId: ID!, $eventIdAndRegTypeId: String) {
    event(eventId: $eventId) @client {
      sessionCustomFields(eventIdAndRegTypeId: $eventIdAndRegTypeId) @client {
        ...sessionCustomFieldsKeys
      }
    }
  }
`,
  [SESSION_CUSTOM_FIELDS_FRAGMENT],
);

export const CATEGORY_FRAGMENT = localGql(`
  fragment CategoryFields on Category {
    id __typename name
  }
`);
