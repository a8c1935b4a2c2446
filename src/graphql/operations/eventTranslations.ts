import { localGql } from '@/services/gql';
import { ATTENDEE_FRAGMENT } from './attendeeProfiles';
import { EVENT_LOCALE_FRAGMENT } from './locales';
import { SELECTED_LOCALE_FRAGMENT } from './selectedLocale';
import { USER_FRAGMENT } from './users';

/**
 * Queries what the texts and times of an open event depend on: its translations, languages and time zone, and the
 * attendee's settings.
 */
export const GET_EVENT_TRANSLATIONS = localGql(
  `
  query getEventTranslation($eventId: ID!, $localeId: Int, $selectedLocale: String) {
    event(eventId: $eventId) @client {
      id zoneId timezone startDate languageId cultureCode
      translations(localeId: $localeId, locale: $selectedLocale) @client { id eventStrings }
      user @client {
        ...UserFields
        profile(locale: $selectedLocale) @client {
          ...AttendeeFields
        }
      }
      selectedLocale @client {
        ...SelectedLocaleFields
      }
      eventLocales @client {
        ...EventLocaleFields
      }
    }
  }
`,
  [USER_FRAGMENT, ATTENDEE_FRAGMENT, SELECTED_LOCALE_FRAGMENT, EVENT_LOCALE_FRAGMENT],
);
