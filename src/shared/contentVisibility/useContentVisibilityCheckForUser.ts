import type { ApolloClient } from '@apollo/client';
import { useEffect } from 'react';
import { useEventContext } from '@/database/eventContext';
import type { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import type { ResultOf } from '@/services/gql';
import { useUserWithAppConfig } from '../people/useUserWithAppConfig';
import { isCommunityTabDisplayable, isContentVisibleForUser } from './visibilityRules';

/** Each event has its own client. When the question fails, what was known last goes on holding. */
const lastAnswers = new WeakMap<ApolloClient, ResultOf<typeof GET_USER_WITH_APP_CONFIG>>();

/**
 * Whether the user may see the content: "community", one of `DEFAULT_CONTENT_TYPES` or a custom page. True
 * until it is known.
 */
export function useContentVisibilityCheckForUser(contentId: string): boolean {
  const { eventId } = useEventContext();
  const { client, data, loading } = useUserWithAppConfig(eventId, 'no-cache');
  const whole = data?.event?.user.attendeeId && !data.event.user.profile ? undefined : data;
  useEffect(() => {
    if (whole) lastAnswers.set(client, whole);
  }, [client, whole]);

  if (loading) return true;
  const { appConfig, user } = (whole ?? lastAnswers.get(client) ?? data)?.event ?? {};
  const { features, contentVisibility } = appConfig ?? {};
  return contentId === 'community'
    ? isCommunityTabDisplayable(features, contentVisibility, user)
    : isContentVisibleForUser(contentId, contentVisibility, user);
}
