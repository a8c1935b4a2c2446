/*
 * Shows its children displaced by a given distance, then moves them to their normal place. A
 * single animated value runs from 0 to 1, and the direction only decides the axis and the sign of
 * the displacement.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';

export const SLIDE_DIRECTION = { UP: 'UP', DOWN: 'DOWN', LEFT: 'LEFT', RIGHT: 'RIGHT' } as const;

interface Props {
  isAnimationStarted: boolean;
  /** In milliseconds. */
  duration: number;
  direction: keyof typeof SLIDE_DIRECTION;
  /** How far the content slides, in points. */
  animatedValue: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Slides its children, once, into the space of an element that has just been removed. */
export function SlideAnimation({
  isAnimationStarted,
  duration,
  direction,
  animatedValue,
  style,
  children,
}: Props) {
  // Kept in state so that each render uses the same value. A new one would change the effect's
  // dependencies and start the slide again.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isAnimationStarted) return;
    const slide = Animated.timing(progress, {
      toValue: 1,
      duration,
      ...NATIVE_DRIVER,
    });
    slide.start();
    // As the effect's cleanup, this stops a running slide on unmount or when a dependency changes.
    return slide.stop;
  }, [isAnimationStarted, duration, progress]);

  if (!children) return null;
  const { UP, LEFT, RIGHT } = SLIDE_DIRECTION;
  // With a distance of 80, UP moves from 80 to 0, so the content starts below its place, and DOWN
  // moves from -80 to 0.
  const offset = direction === UP || direction === LEFT ? animatedValue : -animatedValue;
  const shift = progress.interpolate({ inputRange: [0, 1], outputRange: [offset, 0] });
  const transform = [
    direction === LEFT || direction === RIGHT ? { translateX: shift } : { translateY: shift },
  ];
  // Before the start there is no transform, so the children stand at their layout position.
  return <Animated.View style={[isAnimationStarted && { transform }, style]}>{children}</Animated.View>;
}
