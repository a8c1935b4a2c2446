import { useRef, useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { operatingSystem } from '@/platform/operatingSystem';

function createScrollOffset() {
  const offset = new Animated.Value(0);
  return {
    offset,
    onScroll: Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: offset } } }], {
      useNativeDriver: operatingSystem !== 'web',
    }),
    resetHeaderAnimation: () => offset.setValue(0),
  };
}

/** Moves a header of the given height out of sight, fading, as the list below it scrolls. */
export function useScrollableHeader(height: number) {
  const [{ offset, onScroll, resetHeaderAnimation }] = useState(createScrollOffset);
  const yOffset = useRef(offset);
  const follow = (outputRange: [number, number]) =>
    offset.interpolate({ inputRange: [0, height], outputRange, extrapolate: 'clamp' });
  return {
    yOffset,
    headerOpacity: follow([1, 0]),
    translateY: follow([0, -height]),
    onScroll,
    resetHeaderAnimation,
  };
}
