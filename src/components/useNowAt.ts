import { useEffect, useReducer } from 'react';
import { getServerTime } from '@/services/serverTime';
import { useAppState } from './device/useAppState';

/** A timer of more than 24 days would fire at once. */
const MAX_TIMEOUT_MS = 24 * 60 * 60_000;

/**
 * The time now, by the services' clocks. The caller is drawn again as each of the given times comes. One that asks
 * for `now > time` gives `time + 1`.
 */
export function useNowAt(times: number[]): number {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Timers stand still in the background.
  useAppState({ didBecomeActive: redraw });
  const now = getServerTime();
  const next = Math.min(...times.filter((time) => time > now));
  useEffect(() => {
    if (!Number.isFinite(next)) return;
    const timer = setTimeout(redraw, Math.min(next - getServerTime(), MAX_TIMEOUT_MS));
    return () => clearTimeout(timer);
  });
  return now;
}
