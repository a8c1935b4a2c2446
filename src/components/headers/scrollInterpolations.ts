import type { Animated } from 'react-native';

/** How far a list has scrolled: 0 at rest. */
export type ScrollOffset = Animated.Value;

const DISTANCE = 128;
/** Of a title, once the header has collapsed. */
export const COLLAPSED_SCALE = 0.8;

/** Styles that follow a scroll offset, and stand still beyond the given distance and above the list's top. */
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
