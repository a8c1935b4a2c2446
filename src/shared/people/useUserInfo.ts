/*
 * Reads the user of the open event with one query and flattens the result, so that callers needn't
 * handle the nesting or missing levels.
 */
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ATTENDEE_FRAGMENT } from '@/graphql/operations/operationsIndex';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';

/**
 * The query spreads AttendeeFields, so the fragment has to be passed along with it.
 */
export const GET_CURRENT_USER_ATTENDEE_ID = localGql(
  `
  query getLoggedInUserAttendeeId($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      accounts @client
      user @client {
        id attendeeId
        profile(locale: $locale) @client {
          ...AttendeeFields
        }
      }
    }
  }
`,
  [ATTENDEE_FRAGMENT],
);

/**
 * Returns the user of the open event. `attendeeId` is null for anonymous users, and undefined while loading. In both
 * cases, the profile is empty.
 */
export function useUserInfo() {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  // The locale is a variable, so switching the language queries the profile again.
  const { data, error, refetch } = useQuery(GET_CURRENT_USER_ATTENDEE_ID, {
    variables: { eventId, locale },
  });
  const { accounts, user } = data?.event ?? {};
  // Without a profile, this is a new object on each render, and the fields read from it are
  // undefined: a guest flag of undefined means unknown, not false.
  const profile: Partial<AttendeeProfile> = user?.profile ?? {};
  return {
    attendeeId: user?.attendeeId,
    attendeeIsGuest: profile.isGuest,
    registrationTypeId: profile.registrationTypeId,
    accountMappingId: accounts?.[0]?.mappingId,
    contactId: profile.contactId,
    profile,
    error,
    refetch,
  };
}
