import type { ApolloClient } from '@apollo/client';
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
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { tryFetch } from '../refetch/tryFetch';
import { fetchCurrentUserProfile } from './attendeeProfile';

const { PUBLIC, PRIVATE, UNSET } = ATTENDEE_PROFILE_VISIBILITY;

const UPDATE_VISIBILITY = localGql(`
  query updateVisibility($eventId: ID, $input: JSON!, $locale: String) {
    updateUserProfile(eventId: $eventId, input: $input, locale: $locale) @client {
      visibility
    }
  }
`);

const GET_VISIBILITY = localGql(`
  query getVisibility($eventId: ID) {
    userProfile(eventId: $eventId) @client { visibility }
  }
`);

const logger = new Logger('usePrivacyBanner');

const nameOf = (visibility?: number | null) =>
  ATTENDEE_PROFILE_VISIBILITY_FOR_ANALYTICS[
    visibility === PUBLIC || visibility === PRIVATE ? visibility : UNSET
  ];

type Visibility = typeof PUBLIC | typeof PRIVATE;

/**
 * After a change that seems to have failed, returns whether the profile has the new visibility after all: perhaps only
 * the response was lost. Asks the service, since the profile on the phone may be outdated.
 */
async function isVisibilityNow(client: ApolloClient, eventId: string, visibility: Visibility) {
  try {
    const { data } = await client.query({
      query: GET_VISIBILITY,
      variables: { eventId },
      fetchPolicy: 'no-cache',
    });
    return data?.userProfile.visibility === visibility;
  } catch (error) {
    logger.warn('Could not check whether the profile visibility was changed', error);
    // The phone keeps trying to refresh the whole profile in the background, and may have succeeded by now.
    const profile = await fetchCurrentUserProfile(client, eventId).catch(() => null);
    return profile?.profileVisibility === visibility;
  }
}

/**
 * Returns a function that makes the user's profile public or private. It resolves to whether the service has changed
 * it.
 */
export function useChangeVisibility(
  refetchData: (() => unknown) | undefined,
  factOrigin = '',
  currentVisibility?: number | null,
): (visibility: Visibility) => Promise<boolean> {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const latest = useRef({ refetchData, factOrigin, currentVisibility });
  latest.current = { refetchData, factOrigin, currentVisibility };

  return useCallback(
    async (visibility) => {
      // Read before the change, which updates `currentVisibility` itself.
      const previousVisibility = nameOf(latest.current.currentVisibility);
      const hasLoggedOut = AuthManager.getInstance().watchForLogout(eventId);
      try {
        const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
        await client.query({
          query: UPDATE_VISIBILITY,
          variables: { eventId, input: { visibility }, locale },
          fetchPolicy: 'no-cache',
          context: { headers },
        });
      } catch (error) {
        logger.error('Error updating profile visibility', error);
        if (!(await isVisibilityNow(client, eventId, visibility))) return false;
      }
      // After a logout, the profile on the phone may already be another attendee's.
      if (hasLoggedOut()) return true;
      // Updates only the phone's copy of the profile. If this fails, the change still counts, since the service decides
      // who sees the profile.
      await client
        .mutate({
          mutation: UPDATE_ATTENDEE,
          variables: { eventId, attendee: { profileVisibility: visibility }, locale },
        })
        .catch((error) => logger.error('Could not store the profile visibility on the phone', error));
      const { refetchData, factOrigin } = latest.current;
      if (refetchData) tryFetch(refetchData);
      track(
        { id: 'change_attendee_visibility', visibility: nameOf(visibility), previousVisibility, factOrigin },
        eventId,
      );
      return true;
    },
    [client, environment, eventId, locale],
  );
}

/** Returns a function that makes the user's profile public. It resolves to whether the service has changed it. */
export function useShowProfile(...caller: Parameters<typeof useChangeVisibility>): () => Promise<boolean> {
  const changeVisibility = useChangeVisibility(...caller);
  return useCallback(() => changeVisibility(PUBLIC), [changeVisibility]);
}
