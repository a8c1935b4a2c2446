import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const NEAR_END = 10;

/**
 * Calls `onSeen` when the end of a list is visible, whether the whole list fits or the user has scrolled there. Returns
 * the handlers to pass to the list.
 */
export function useOnEndReached(onSeen?: () => void) {
  const heights = useRef({ visible: 400, content: Number.POSITIVE_INFINITY });

  useEffect(() => {
    if (heights.current.content <= heights.current.visible) onSeen?.();
  }, [onSeen]);

  function measure(measured: Partial<typeof heights.current>) {
    const { content, visible } = Object.assign(heights.current, measured);
    if (content <= visible) onSeen?.();
  }

  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ visible: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, content: number) => measure({ content }),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
      if (contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR_END) onSeen?.();
    },
  };
}
