import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { useEventContext } from '@/database/eventContext';
import { forgetAggregates } from '@/graphql/resolvers/sessions/shortLivedCaches';
import { fetchLogged } from '@/shared/refetch/fetchLogged';
import type { GuideEvent } from './guideQuery';
import { hasMovedOn } from './todaysItems';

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
    if (hasMovedOn(sessions, before.current, now)) {
      // They are kept for a minute: whoever has just opened the guide would get the former ones again.
      forgetAggregates(cache, eventId);
      fetchLogged(refetch);
    }
    before.current = now;
  }, [sessions, now, refetch, cache, eventId]);
}
