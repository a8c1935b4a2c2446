import { useEffect, useReducer } from 'react';
import { getNow, getServerTime } from '@/services/serverTime';

const MINUTE = 60_000;

/** The guide's now, which a developer may have set. While people look, the caller is drawn again each minute. */
export function useGuideClock(isLookedAt: boolean): { now: Date; redraw: () => void } {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => {
    if (!isLookedAt) return;
    // Not on the dot, at which a session is neither to come nor in progress.
    const timer = setTimeout(redraw, MINUTE - (getServerTime() % MINUTE) + 1);
    return () => clearTimeout(timer);
  });
  return { now: getNow(), redraw };
}
