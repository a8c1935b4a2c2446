import { useEffect, useReducer } from 'react';
import { getNow, getServerTime } from '@/services/serverTime';

const MINUTE = 60_000;

/**
 * Returns the guide's current time, which developers can override. Renders the caller again every minute while the
 * guide is visible.
 */
export function useGuideClock(isLookedAt: boolean): { now: Date; redraw: () => void } {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => {
    if (!isLookedAt) return;
    // One millisecond after the full minute, since a session is neither upcoming nor in progress exactly at its start.
    const timer = setTimeout(redraw, MINUTE - (getServerTime() % MINUTE) + 1);
    return () => clearTimeout(timer);
  });
  return { now: getNow(), redraw };
}
