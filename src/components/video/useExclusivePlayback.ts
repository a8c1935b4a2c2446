import { useEffect, useEffectEvent } from 'react';
import { useFocusCheck } from '../navigationHooks';

/** Stops the player that plays now, perhaps on a page out of sight. */
let stopCurrent: (() => void) | undefined;

/**
 * Lets no two players sound at once: whichever starts stops the one before. Only a stream that comes back by itself on a
 * page out of sight gives way.
 */
export function useExclusivePlayback(isPlaying: boolean, stop: () => void): void {
  const isInFront = useEffectEvent(useFocusCheck());
  const stopLatest = useEffectEvent(stop);

  useEffect(() => {
    if (!isPlaying) return;
    const stopThis = () => stopLatest();
    if (stopCurrent && !isInFront()) return stopThis();
    stopCurrent?.();
    stopCurrent = stopThis;
    return () => {
      if (stopCurrent === stopThis) stopCurrent = undefined;
    };
  }, [isPlaying]);
}
