import { useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useInterval } from '@/components/useInterval';
import { useIsOffline, useNetworkState } from '@/services/network';
import { fetchLogged } from './fetchLogged';

const SHORTEST_PAUSE = 20_000;

/** Each phone takes its own pause: a whole hall that asked in step would keep a struggling service down. */
const choosePause = () => SHORTEST_PAUSE * (1 + Math.random());

/** Asks again for what a service has failed to tell: now and then, and at once when people or the network return. */
export function useRetryAfterFailure(error: unknown, refetch: () => unknown): void {
  const [pause] = useState(choosePause);
  const isOffline = useIsOffline();
  const hasFailed = Boolean(error);
  const retry = () => hasFailed && fetchLogged(refetch);
  const { isActive } = useAppState({ didBecomeActive: retry });
  useNetworkState({ didComeBackOnline: retry });
  useInterval(retry, pause, hasFailed && isActive && !isOffline);
}
