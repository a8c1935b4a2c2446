import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Returns whether the user has asked for reduced motion. Returns false until the phone has answered. */
export function useReducedMotion(): boolean {
  const [isReduced, setIsReduced] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then((isOn) => isOn && setIsReduced(true));
  }, []);
  return isReduced;
}
