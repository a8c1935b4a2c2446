import { useCallback, useEffect, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ICON_SIZE, MARKER_BORDER_WIDTH, ZOOMED_ICON_SIZE } from './geometry';

const GROWN_SIZE = ZOOMED_ICON_SIZE - MARKER_BORDER_WIDTH;

/** Animates the value. `onFinish` isn't called if another animation interrupts this one. */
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

/** Returns the animated style that enlarges a marker while it is selected. */
export function useMarkerScale(isSelected: boolean, onGrown: (isGrown: boolean) => void) {
  const [growth] = useState(createGrowth);
  useEffect(() => {
    onGrown(false);
    animate(growth.value, isSelected ? 1 : 0, 400, () => onGrown(isSelected));
  }, [growth, isSelected, onGrown]);
  return growth.style;
}

/** Returns the animated style that lifts the floor plan by `height`, at the same speed as the bottom sheet. */
export function useFloorPlanLiftAnimation(height: number) {
  const [lift] = useState(() => new Animated.Value(0));
  useEffect(() => animate(lift, -height, 500), [lift, height]);
  return { transform: [{ translateY: lift }] };
}

export const SHEET_POSITIONS = { HIDDEN: 0, CONTENT: 1, FULL: 2 } as const;

/** Slides a bottom panel between three positions: hidden, as high as its content, and as high as the view. */
export function useBottomSheetSlide({
  contentHeight,
  viewHeight = 0,
}: {
  contentHeight: number;
  viewHeight?: number;
}) {
  const { bottom } = useSafeAreaInsets();
  const [slideAnimation] = useState(() => new Animated.Value(SHEET_POSITIONS.HIDDEN));
  const slide = useCallback(
    (position: number, onFinish?: () => void) => animate(slideAnimation, position, 500, onFinish),
    [slideAnimation],
  );
  const modalAnimatedStyle = useMemo(() => {
    const through = (...outputRange: number[]) =>
      slideAnimation.interpolate({ inputRange: Object.values(SHEET_POSITIONS), outputRange });
    return {
      bottom: through(-(contentHeight + bottom), -bottom, 0),
      height: through(0, contentHeight, viewHeight),
    };
  }, [slideAnimation, contentHeight, viewHeight, bottom]);
  return { slideAnimation, slide, modalAnimatedStyle };
}
