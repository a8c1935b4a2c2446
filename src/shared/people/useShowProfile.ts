import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { track } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import { useEventContext } from '@/database/eventContext';
import {
  ATTENDEE_PROFILE_VISIBILITY,
  ATTENDEE_PROFILE_VISIBILITY_FOR_ANALYTICS,
} from '@/database/people/attendeeConstants';
import { UPDATE_ATTENDEE } from '@/graphql/operations/attendees';
import { useLocale } from '@/localization/localeContext';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { fetchLogged } from '../refetch/fetchLogged';

const { PUBLIC, PRIVATE, UNSET } = ATTENDEE_PROFILE_VISIBILITY;

const UPDATE_VISIBILITY = localGql(`
  query updateVisibility($eventId: ID, $input: JSON!, $locale: String) {
    updateUserProfile(eventId: $eventId, input: $input, locale: $locale) @client {
      visibility
    }
  }
`);

const logger = new Logger('usePrivacyBanner');

const nameOf = (visibility?: number | null) =>
  ATTENDEE_PROFILE_VISIBILITY_FOR_ANALYTICS[
    visibility === PUBLIC || visibility === PRIVATE ? visibility : UNSET
  ];

/** Makes the user's profile public, and answers whether that worked. Without a readable login it fails. */
export function useShowProfile(
  refetchData: (() => unknown) | undefined,
  factOrigin = '',
  currentVisibility?: number | null,
): () => Promise<boolean> {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const latest = useRef({ refetchData, factOrigin, currentVisibility });
  latest.current = { refetchData, factOrigin, currentVisibility };

  return useCallback(async () => {
    // Read now: the change itself makes the caller's visibility public.
    const previousVisibility = nameOf(latest.current.currentVisibility);
    const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
    try {
      await client.query({
        query: UPDATE_VISIBILITY,
        variables: { eventId, input: { visibility: PUBLIC }, locale },
        fetchPolicy: 'no-cache',
        context: { headers },
      });
      await client.mutate({
        mutation: UPDATE_ATTENDEE,
        variables: { eventId, attendee: { profileVisibility: PUBLIC }, locale },
      });
    } catch (error) {
      logger.error('Error updating profile visibility', error);
      return false;
    }
    const { refetchData, factOrigin } = latest.current;
    if (refetchData) fetchLogged(refetchData);
    track(
      { id: 'change_attendee_visibility', visibility: nameOf(PUBLIC), previousVisibility, factOrigin },
      eventId,
    );
    return true;
  }, [client, environment, eventId, locale]);
}
