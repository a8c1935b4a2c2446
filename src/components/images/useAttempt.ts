import { useState } from 'react';
import { useIsOffline } from '@/services/network';

/** The key of a picture that hasn't loaded changes when the network returns: iPhones don't ask for it again. */
export function useAttempt(isLoaded: boolean): number {
  const isOffline = useIsOffline();
  const [attempt, setAttempt] = useState({ count: 0, isOffline });
  if (attempt.isOffline !== isOffline) {
    setAttempt({ count: attempt.count + Number(!isOffline && !isLoaded), isOffline });
  }
  return attempt.count;
}
