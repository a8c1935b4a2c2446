import type { ApolloClient } from '@apollo/client';
import { useEffect } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import type { ResultOf } from '@/services/gql';
import { isCommunityTabDisplayable, isContentVisibleForUser } from './visibilityRules';

/** Each event has its own client. When the question fails, what was known last goes on holding. */
const lastAnswers = new WeakMap<ApolloClient, ResultOf<typeof GET_USER_WITH_APP_CONFIG>>();

/**
 * Whether the user may see the content: "community", one of `DEFAULT_CONTENT_TYPES` or a custom page. True
 * until it is known.
 */
export function useContentVisibilityCheckForUser(contentId: string): boolean {
  const { eventId } = useEventContext();
  const { client, data, loading } = useQuery(GET_USER_WITH_APP_CONFIG, {
    variables: { eventId },
    fetchPolicy: 'no-cache',
  });
  useEffect(() => {
    if (data) lastAnswers.set(client, data);
  }, [client, data]);

  if (loading) return true;
  const { appConfig, user } = (data ?? lastAnswers.get(client))?.event ?? {};
  const { features, contentVisibility } = appConfig ?? {};
  return contentId === 'community'
    ? isCommunityTabDisplayable(features, contentVisibility, user)
    : isContentVisibleForUser(contentId, contentVisibility, user);
}
