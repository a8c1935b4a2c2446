import { useEffect, useReducer } from 'react';
import { getServerTime } from '@/services/serverTime';
import { useAppState } from './device/useAppState';

/** One day. The limit of `setTimeout` is 24.8 days: with a longer delay, it fires at once. */
const MAX_TIMEOUT_MS = 24 * 60 * 60_000;

/**
 * Returns the current time of the services' clocks, and renders the caller again at each of the given times. Callers
 * that check `now > time` pass `time + 1`.
 */
export function useNowAt(times: number[]): number {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Timers pause while the app is in the background.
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
