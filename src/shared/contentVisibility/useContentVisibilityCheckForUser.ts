import type { ApolloClient } from '@apollo/client';
import { useEffect } from 'react';
import { useEventContext } from '@/database/eventContext';
import type { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import type { ResultOf } from '@/services/gql';
import { useUserWithAppConfig } from '../people/useUserWithAppConfig';
import { isCommunityTabDisplayable, isContentVisibleForUser } from './visibilityRules';

/** The last complete result of each event's client. It still applies when a later query fails. */
const lastResults = new WeakMap<ApolloClient, ResultOf<typeof GET_USER_WITH_APP_CONFIG>>();

/**
 * Returns whether the user may see the content: "community", one of `DEFAULT_CONTENT_TYPES`, or a custom page by its
 * id. True while loading.
 */
export function useContentVisibilityCheckForUser(contentId: string): boolean {
  const { eventId } = useEventContext();
  const { client, data, loading } = useUserWithAppConfig(eventId, 'no-cache');
  const completeData = data?.event?.user.attendeeId && !data.event.user.profile ? undefined : data;
  useEffect(() => {
    if (completeData) lastResults.set(client, completeData);
  }, [client, completeData]);

  if (loading) return true;
  const { appConfig, user } = (completeData ?? lastResults.get(client) ?? data)?.event ?? {};
  const { features, contentVisibility } = appConfig ?? {};
  return contentId === 'community'
    ? isCommunityTabDisplayable(features, contentVisibility, user)
    : isContentVisibleForUser(contentId, contentVisibility, user);
}
