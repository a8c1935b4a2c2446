import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { allowScreenshot, forbidScreenshot } from '@/services/nativeFunctions';

/**
 * How many focused screens forbid screenshots. There can be two for a moment, since the next screen locks before the
 * previous one unlocks.
 */
let lockedScreens = 0;

/** Forbids screenshots while the calling screen is focused. A new `key` forbids them again. */
export function useScreenLock(key?: string): void {
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: the key is there to repeat the effect
    useCallback(() => {
      lockedScreens += 1;
      forbidScreenshot();
      return () => {
        lockedScreens -= 1;
        if (lockedScreens === 0) allowScreenshot();
      };
    }, [key]),
  );
}
