import { type ReactNode, useRef, useState } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { useStylesContext } from '@/theme';

export interface SlideSettings {
  direction?: 'right' | 'left';
  /** Total duration of sliding out and back, in milliseconds. */
  duration?: number;
}

export type SlideOut = (done: () => void, direction?: SlideSettings['direction'], duration?: number) => void;
export type SlideBack = (done?: () => void) => void;

const DEFAULT_DURATION_MS = 300;

/**
 * Slides a card off the screen, and then closes the gap in the list. Only the component gallery uses this component.
 */
export function Slide({ children }: { children: (slideOut: SlideOut, slideBack: SlideBack) => ReactNode }) {
  const { container } = useStylesContext().styles.cards.questionCard.sideAnimation;
  const { width } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));
  const [isVisible, setIsVisible] = useState(true);
  const lastDuration = useRef(DEFAULT_DURATION_MS);

  // An interrupted animation doesn't call `done`, so that a double press has only one effect.
  const move = (toValue: number, done?: () => void) =>
    Animated.timing(offset, {
      toValue,
      duration: lastDuration.current / 2,
      easing: Easing.linear,
      ...NATIVE_DRIVER,
    }).start(({ finished }) => finished && done?.());

  const slideOut: SlideOut = (done, direction = 'right', duration = DEFAULT_DURATION_MS) => {
    lastDuration.current = duration;
    move(direction === 'right' ? width : -width, () => {
      setIsVisible(false);
      done();
    });
  };

  const slideBack: SlideBack = (done) => {
    setIsVisible(true);
    move(0, done);
  };

  return (
    <Animated.View
      aria-hidden={!isVisible}
      style={[
        container,
        { transform: [{ translateX: offset }] },
        !isVisible && { height: 0, overflow: 'hidden' },
      ]}
    >
      {children(slideOut, slideBack)}
    </Animated.View>
  );
}
