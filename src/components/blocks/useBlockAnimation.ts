import { useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';

function createBlockAnimation() {
  const fadeAnim = new Animated.Value(0);
  const slideAnim = new Animated.Value(40);
  return {
    /** For the block's opacity. */
    fadeAnim,
    /** For its offset downwards. */
    slideAnim,
    fadeInSlide: () =>
      Animated.parallel([
        Animated.timing(fadeAnim, { toValue: 1, duration: 1000, ...NATIVE_DRIVER }),
        Animated.timing(slideAnim, { toValue: 0, duration: 1200, ...NATIVE_DRIVER }),
      ]).start(),
    fadeIn: () =>
      Animated.timing(fadeAnim, { toValue: 1, duration: 500, delay: 600, ...NATIVE_DRIVER }).start(),
  };
}

/** How a block appears on its screen. */
export function useBlockAnimation() {
  const [animation] = useState(createBlockAnimation);
  return animation;
}
