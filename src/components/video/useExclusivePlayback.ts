import { useEffect, useEffectEvent } from 'react';
import { useFocusCheck } from '../navigationHooks';

/** Stops the player that is playing now, which may be on a screen out of sight. */
let stopCurrent: (() => void) | undefined;

/**
 * Lets only one player play at a time: a player that starts stops the previous one. But a stream that resumes by itself
 * on a screen out of sight is stopped instead.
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
