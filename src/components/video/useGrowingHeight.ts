import { useEffect, useState } from 'react';
import { LayoutAnimation } from 'react-native';

/** Zero at first; in the next frame the view grows to the height and pushes its neighbours aside. */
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
