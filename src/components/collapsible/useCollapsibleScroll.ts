import { useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';

/**
 * Returns a scroll handler that writes a list's scroll offset to `yOffset`. On phones, this runs without JavaScript.
 */
export const createScrollEvent = (yOffset: Animated.Value) =>
  Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: yOffset } } }], NATIVE_DRIVER);

/** Returns the scroll offset that a header follows, and the scroll handler for the list below the header. */
export function useCollapsibleScroll() {
  const [scroll] = useState(() => {
    const yOffset = new Animated.Value(0);
    return { yOffset, onScroll: createScrollEvent(yOffset) };
  });
  return scroll;
}
