import { useEffect, useRef } from 'react';
import { fetchLogged } from '@/shared/refetch/fetchLogged';
import type { GuideEvent } from './guideQuery';
import { hasMovedOn } from './todaysItems';

/** The guide knows only the few sessions around the moment at which it was read, and the clock leaves them behind. */
export function useRefetchAsTimePasses(
  sessions: GuideEvent['eventGuideSessions'],
  now: Date,
  refetch: () => Promise<unknown>,
): void {
  const before = useRef(now);
  useEffect(() => {
    if (hasMovedOn(sessions, before.current, now)) fetchLogged(refetch);
    before.current = now;
  }, [sessions, now, refetch]);
}
