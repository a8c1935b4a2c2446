import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { allowScreenshot, forbidScreenshot } from '@/services/nativeFunctions';

/** A screen that comes to the front locks itself before the one behind it unlocks. */
let lockedScreens = 0;

/** Keeps the calling screen out of screenshots while it is in front. Another key locks it afresh. */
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
