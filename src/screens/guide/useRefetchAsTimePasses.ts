import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { evictShortLivedCaches } from '@/graphql/resolvers/sessions/shortLivedCaches';
import { tryFetch } from '@/shared/refetch/tryFetch';
import type { GuideEvent } from './guideQuery';
import { hasSessionStartedOrEnded } from './todaysItems';

/**
 * Refetches the guide when a session starts or ends, since the data includes only the few sessions around the time of
 * the query.
 */
export function useRefetchAsTimePasses(
  sessions: GuideEvent['eventGuideSessions'],
  now: Date,
  refetch: () => Promise<unknown>,
): void {
  const { cache } = useApolloClient();
  const { eventId } = useEventContext();
  const before = useRef(now);
  useEffect(() => {
    if (hasSessionStartedOrEnded(sessions, before.current, now)) {
      // Sessions are cached for a minute, so a refetch soon after opening the guide would return the old ones.
      evictShortLivedCaches(cache, eventId);
      tryFetch(refetch);
    }
    before.current = now;
  }, [sessions, now, refetch, cache, eventId]);
}
