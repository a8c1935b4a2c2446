import { useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useFocusCheck, useScreenFocus } from '@/components/navigationAccessors';
import { useInterval } from '@/components/useInterval';
import { spreadPause } from '@/platform/network/spreadPause';
import { useIsOffline, useNetworkState } from '@/services/network';
import { fetchLogged } from './fetchLogged';

const LONGEST_PAUSE = 40_000;

/**
 * Asks again for what a service has failed to tell, while the caller's screen is in front: now and then, and at once
 * when people or the network return to it.
 */
export function useRetryAfterFailure(error: unknown, refetch: () => unknown): void {
  const [pause] = useState(() => spreadPause(LONGEST_PAUSE));
  const isOffline = useIsOffline();
  const isInFront = useFocusCheck();
  const hasFailed = Boolean(error);
  const retry = () => hasFailed && isInFront() && fetchLogged(refetch);
  useScreenFocus(retry);
  const { isActive } = useAppState({ didBecomeActive: retry });
  useNetworkState({ didComeBackOnline: retry });
  useInterval(retry, pause, hasFailed && isActive && !isOffline);
}
