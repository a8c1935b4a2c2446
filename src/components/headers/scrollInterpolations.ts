import type { Animated } from 'react-native';

/** The scroll offset of a list: 0 at the top. */
export type ScrollOffset = Animated.Value;

const DISTANCE = 128;
/** The scale of a title when the header has collapsed. */
export const COLLAPSED_SCALE = 0.8;

/**
 * Returns functions that create styles for a scroll offset. The styles stay the same beyond the given distance, and
 * when the list is pulled below its top.
 */
export function createScrollInterpolations(yOffset: ScrollOffset) {
  const interpolate = (
    inputStart: number,
    inputEnd: number,
    outputStart: number,
    outputEnd: number,
    extrapolate: Animated.ExtrapolateType = 'clamp',
  ) =>
    yOffset.interpolate({
      inputRange: [inputStart, inputEnd],
      outputRange: [outputStart, outputEnd],
      extrapolate,
    });

  return {
    interpolate,
    animateFadeIn: (distance = DISTANCE) => ({ opacity: interpolate(0, distance, 0, 1) }),
    animateFadeOut: (distance = DISTANCE) => ({ opacity: interpolate(0, distance, 1, 0) }),
    animateTranslation: (distance = DISTANCE, startY = 0, endY = -distance, startX = 0, endX = 0) => ({
      transform: [
        { translateX: interpolate(0, distance, startX, endX) },
        { translateY: interpolate(0, distance, startY, endY) },
      ],
    }),
    animateScale: (distance = DISTANCE, endScale = COLLAPSED_SCALE) => ({
      transform: [{ scale: interpolate(0, distance, 1, endScale) }],
    }),
  };
}
