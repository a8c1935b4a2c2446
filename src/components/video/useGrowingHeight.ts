import { useEffect, useState } from 'react';
import { LayoutAnimation } from 'react-native';

/**
 * Returns 0 at first, and `height` from the next frame on. The view grows with an animation, which also moves its
 * neighbours.
 */
export function useGrowingHeight(height: number): number {
  const [hasGrown, setHasGrown] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setHasGrown(true);
    });
    return () => cancelAnimationFrame(frame);
  }, []);
  return hasGrown ? height : 0;
}
