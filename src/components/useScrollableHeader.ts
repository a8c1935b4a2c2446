import { useCallback, useRef } from 'react';
import { useCollapsibleScroll } from './collapsible/useCollapsibleScroll';

/**
 * Returns the animated values that move a header of the given height out of view, and fade it, as the list below it
 * scrolls.
 */
export function useScrollableHeader(height: number) {
  const { yOffset: offset, onScroll } = useCollapsibleScroll();
  const resetHeaderAnimation = useCallback(() => offset.setValue(0), [offset]);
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
