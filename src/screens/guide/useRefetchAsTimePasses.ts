import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { evictShortLivedCaches } from '@/graphql/resolvers/sessions/shortLivedCaches';
import { tryFetch } from '@/shared/refetch/tryFetch';
import type { GuideEvent } from './guideQuery';
import { hasSessionStartedOrEnded } from './todaysItems';

/** The guide knows only the few sessions around the moment at which it was read, and the clock leaves them behind. */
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
      // They are kept for a minute: whoever has just opened the guide would get the former ones again.
      evictShortLivedCaches(cache, eventId);
      tryFetch(refetch);
    }
    before.current = now;
  }, [sessions, now, refetch, cache, eventId]);
}
