import { localGql } from '@/services/gql';

export const SELECTED_LOCALE_FRAGMENT = localGql(`
  fragment SelectedLocaleFields on SelectedLocale {
    id __typename localeId languageCountry languageName cultureCode
  }
`);

export const SELECTED_LOCALE_FRAGMENT_QUERY = localGql(
  `
  query getSelectedLocale($eventId: ID!) {
    event(eventId: $eventId) @client {
      selectedLocale @client {
        ...SelectedLocaleFields
      }
    }
  }
`,
  [SELECTED_LOCALE_FRAGMENT],
);

export const UPSERT_SELECTED_LOCALE = localGql(
  `
  mutation upsertSelectedLocale(
    $id: ID!
    $eventId: ID!
    $localeId: Int!
    $languageCountry: String!
    $languageName: String!
    $cultureCode: String!
  ) {
    upsertSelectedLocale(
      id: $id
      eventId: $eventId
      localeId: $localeId
      languageCountry: $languageCountry
      languageName: $languageName
      cultureCode: $cultureCode
    ) @client {
      selectedLocale {
        ...SelectedLocaleFields
      }
    }
  }
`,
  [SELECTED_LOCALE_FRAGMENT],
);
