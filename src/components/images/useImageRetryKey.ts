import { useEffect, useEffectEvent, useState } from 'react';
import { onAppActiveChange } from '@/platform/shell/appState';
import { useIsOffline } from '@/services/network';

/**
 * The key of a picture that hasn't loaded changes when the network returns, as iPhones don't ask for it again, and when
 * people return to the app, as a dead Wi-Fi may have seemed to be connected.
 */
export function useImageRetryKey(isLoaded: boolean): number {
  const isOffline = useIsOffline();
  const [attempt, setAttempt] = useState({ count: 0, isOffline });
  if (attempt.isOffline !== isOffline) {
    setAttempt({ count: attempt.count + Number(!isOffline && !isLoaded), isOffline });
  }

  const tryAgain = useEffectEvent((isActive: boolean) => {
    if (isActive && !isLoaded) setAttempt((last) => ({ ...last, count: last.count + 1 }));
  });
  useEffect(() => onAppActiveChange((isActive) => tryAgain(isActive)), []);
  return attempt.count;
}
