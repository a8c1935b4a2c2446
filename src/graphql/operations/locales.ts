import { localGql } from '@/services/gql';
import { SELECTED_LOCALE_FRAGMENT } from './selectedLocale';

/** A language that the event is offered in. */
export const EVENT_LOCALE_FRAGMENT = localGql(`
  fragment EventLocaleFields on EventLocale {
    id __typename localeId languageCountry languageName cultureCode isDefault
  }
`);

export const GET_EVENT_LOCALES = localGql(
  `
  query getEventLocales($eventId: ID!) {
    event(eventId: $eventId) @client {
      languageId
      selectedLocale @client {
        ...SelectedLocaleFields
      }
      eventLocales @client {
        ...EventLocaleFields
      }
    }
  }
`,
  [SELECTED_LOCALE_FRAGMENT, EVENT_LOCALE_FRAGMENT],
);
