import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { allowScreenshot, forbidScreenshot } from '@/services/nativeFunctions';

/** Keeps the calling screen out of screenshots while it is in front. Another key locks it afresh. */
export function useScreenLock(key?: string): void {
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: the key is there to repeat the effect
    useCallback(() => {
      forbidScreenshot();
      return () => {
        allowScreenshot();
      };
    }, [key]),
  );
}
