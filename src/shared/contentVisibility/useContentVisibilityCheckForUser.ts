import type { ApolloClient } from '@apollo/client';
import { useEffect } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import {
  type ContentVisibility,
  type Features,
  isCommunityTabDisplayable,
  isContentVisibleForUser,
  type VisibilityUser,
} from './visibilityRules';

interface VisibilityAnswer {
  event: {
    user: VisibilityUser | null;
    appConfig: { features: Features | null; contentVisibility: ContentVisibility | null } | null;
  } | null;
}

/** Each event has its own client. When the question fails, what was known last goes on holding. */
const lastAnswers = new WeakMap<ApolloClient, VisibilityAnswer>();

/**
 * Whether the user may see the content: "community", one of `DEFAULT_CONTENT_TYPES` or a custom page. True
 * until it is known.
 */
export function useContentVisibilityCheckForUser(contentId: string): boolean {
  const { eventId } = useEventContext();
  const { client, data, loading } = useQuery<VisibilityAnswer>(GET_USER_WITH_APP_CONFIG, {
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
