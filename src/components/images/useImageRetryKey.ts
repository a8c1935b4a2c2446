import { useEffect, useEffectEvent, useState } from 'react';
import { onAppActiveChange } from '@/platform/shell/appState';
import { useIsOffline } from '@/services/network';

/**
 * Returns a React key for an image. While the image hasn't loaded, the key changes when the phone is back online, since
 * iOS doesn't request the image again by itself, and when the user returns to the app, since a Wi-Fi without internet
 * may have counted as online.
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
