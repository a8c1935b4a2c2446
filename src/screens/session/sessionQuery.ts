/*
 * Defines the query for a session's page and derives the session's type from it, so a field added
 * to or removed from the query changes the type that the components see.
 */
import { SESSION_FRAGMENT } from '@/graphql/operations/sessions';
import { localGql, type ResultOf } from '@/services/gql';

/**
 * The fragment is passed along so that its fields are part of the document and of the result type.
 */
export const GET_SESSION_WITH_APP_CONFIG = localGql(
  `
  query getSessionWithAppConfig($eventId: ID!, $sessionId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id areAllSessionsIncluded
      session(id: $sessionId, locale: $locale) @client {
        ...SessionFields
        speakers(locale: $locale) @client(always: true) {
          id firstName lastName company title profileImage
        }
        sponsors(locale: $locale) @client(always: true) { id name profileImage }
        sessionCheckIn @client { id checkInRequired isEnabled minutesBeforeEnd minutesBeforeStart }
      }
      appConfig @client { id features }
    }
  }
`,
  [SESSION_FRAGMENT],
);

type Event = NonNullable<ResultOf<typeof GET_SESSION_WITH_APP_CONFIG>['event']>;

/**
 * Excludes null for both the event and the session, so callers must check for a missing one before
 * passing it on.
 */
export type DetailedSession = NonNullable<Event['session']>;
