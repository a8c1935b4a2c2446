import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ICON_SIZE, MARKER_BORDER_WIDTH, ZOOMED_ICON_SIZE } from './geometry';

const GROWN_SIZE = ZOOMED_ICON_SIZE - MARKER_BORDER_WIDTH;

/** An animation that another interrupts doesn't call back. */
function animate(value: Animated.Value, toValue: number, duration: number, onFinish?: () => void) {
  Animated.timing(value, { toValue, duration, useNativeDriver: false }).start(({ finished }) => {
    if (finished) onFinish?.();
  });
}

/** Grows a pin while it is selected. */
export function useMarkerScale(isSelected: boolean) {
  const [growth] = useState(() => new Animated.Value(0));
  const [isGrown, setIsGrown] = useState(false);
  const wasSelected = useRef(false);
  useEffect(() => {
    if (isSelected === wasSelected.current) return;
    wasSelected.current = isSelected;
    setIsGrown(false);
    animate(growth, isSelected ? 1 : 0, 400, () => setIsGrown(isSelected));
  }, [growth, isSelected]);

  const style = useMemo(() => {
    const between = (...outputRange: number[]) => growth.interpolate({ inputRange: [0, 1], outputRange });
    return {
      transform: [{ scale: between(1, GROWN_SIZE / ICON_SIZE) }],
      borderRadius: between(ICON_SIZE, GROWN_SIZE),
    };
  }, [growth]);
  return { style, isGrown: isSelected && isGrown };
}

export const SHEET = { HIDDEN: 0, CONTENT: 1, FULL: 2 } as const;

/** Slides a panel at the bottom between hidden, the height of its content, and the whole view. */
export function useBottomSheetSlide({
  contentHeight,
  viewHeight = 0,
}: {
  contentHeight: number;
  viewHeight?: number;
}) {
  const { bottom } = useSafeAreaInsets();
  const [slideAnimation] = useState(() => new Animated.Value(SHEET.HIDDEN));
  const slide = useCallback(
    (position: number, onFinish?: () => void) => animate(slideAnimation, position, 500, onFinish),
    [slideAnimation],
  );
  const modalAnimatedStyle = useMemo(() => {
    const through = (...outputRange: number[]) =>
      slideAnimation.interpolate({ inputRange: Object.values(SHEET), outputRange });
    return {
      bottom: through(-(contentHeight + bottom), -bottom, 0),
      height: through(0, contentHeight, viewHeight),
    };
  }, [slideAnimation, contentHeight, viewHeight, bottom]);
  return { slideAnimation, slide, modalAnimatedStyle };
}
