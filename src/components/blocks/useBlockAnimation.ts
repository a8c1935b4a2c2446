import { useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';

function createBlockAnimation() {
  const fadeAnim = new Animated.Value(0);
  const slideAnim = new Animated.Value(40);
  return {
    /** The opacity of the block. */
    fadeAnim,
    /** How far the block is below its final position, in points. */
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

/**
 * Returns animated values for a block's style, and functions that start the animations with which the block appears.
 */
export function useBlockAnimation() {
  const [animation] = useState(createBlockAnimation);
  return animation;
}
