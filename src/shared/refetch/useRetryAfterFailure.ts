import { useEffect, useReducer, useRef, useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useFocusCheck, useScreenFocus } from '@/components/navigationHooks';
import { RetryTimer } from '@/platform/network/retryTimer';
import { useIsOffline, useNetworkState } from '@/services/network';
import { tryFetch } from './tryFetch';

const INITIAL_RETRY_DELAY_MS = 40_000;
const MAX_RETRY_DELAY_MS = 2 * 60_000;

/**
 * Refetches a failed query while the calling screen is focused: with growing delays, and at once when the user returns
 * to the screen or the phone is online again.
 */
export function useRetryAfterFailure(error: unknown, refetch: () => unknown): void {
  const isOffline = useIsOffline();
  const isInFront = useFocusCheck();
  const [attempts, countAttempt] = useReducer((count: number) => count + 1, 0);
  const retry = () => {
    if (isInFront()) tryFetch(refetch);
    countAttempt();
  };
  const latest = useRef(retry);
  latest.current = retry;
  const [timer] = useState(
    () => new RetryTimer(() => latest.current(), INITIAL_RETRY_DELAY_MS, MAX_RETRY_DELAY_MS),
  );

  const hasFailed = Boolean(error);
  const startOver = () => {
    if (hasFailed) timer.startOver();
  };
  useScreenFocus(startOver);
  const { isActive } = useAppState({ didBecomeActive: startOver });
  useNetworkState({ didComeBackOnline: startOver });

  const isWaiting = hasFailed && isActive && !isOffline;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt schedules the next one
  useEffect(() => {
    if (!isWaiting) return;
    timer.tryLater();
    return () => timer.stop();
  }, [isWaiting, attempts, timer]);
}
