import { useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';

/** Feeds one list's scrolling into the offset: on phones without running any JavaScript. */
export const createScrollEvent = (yOffset: Animated.Value) =>
  Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: yOffset } } }], NATIVE_DRIVER);

/** The offset that a header follows, 0 while the list rests at its top, and the handler for that list. */
export function useCollapsibleScroll() {
  const [scroll] = useState(() => {
    const yOffset = new Animated.Value(0);
    return { yOffset, onScroll: createScrollEvent(yOffset) };
  });
  return scroll;
}
