import { useCallback, useEffect, useMemo, useState } from 'react';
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

function createGrowth() {
  const value = new Animated.Value(0);
  const between = (...outputRange: number[]) => value.interpolate({ inputRange: [0, 1], outputRange });
  const style = {
    transform: [{ scale: between(1, GROWN_SIZE / ICON_SIZE) }],
    borderRadius: between(ICON_SIZE, GROWN_SIZE),
  };
  return { value, style };
}

/** Grows a pin while it is selected. One that never was has no animated style, which is costly by the hundred. */
export function useMarkerScale(isSelected: boolean) {
  const [growth, setGrowth] = useState<ReturnType<typeof createGrowth>>();
  const [isGrown, setIsGrown] = useState(false);
  if (isSelected && !growth) setGrowth(createGrowth());
  useEffect(() => {
    if (!growth) return;
    setIsGrown(false);
    animate(growth.value, isSelected ? 1 : 0, 400, () => setIsGrown(isSelected));
  }, [growth, isSelected]);
  return { style: growth?.style, isGrown: isSelected && isGrown };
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
