import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useScreenReaderEnabled } from '../device/useScreenReaderEnabled';

const DURATIONS = { short: 4000, medium: 6000, long: 10000, infinite: Number.POSITIVE_INFINITY };

export type SnackbarDuration = keyof typeof DURATIONS | number;

const FADE_IN = 200;
const FADE_OUT = 100;

/** Fades a toast in, hides it after its time, and reports when it has gone. The result is its opacity. */
export function useToastTimes(
  visible: boolean,
  duration: SnackbarDuration,
  onDismiss: () => void,
): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(0));
  const isScreenReaderOn = useScreenReaderEnabled();
  const latest = useRef({ stay: 0, visible, onDismiss });
  latest.current = {
    // Whoever listens to the screen needs an unknown time to reach the toast.
    stay: isScreenReaderOn
      ? DURATIONS.infinite
      : typeof duration === 'number'
        ? duration
        : DURATIONS[duration],
    visible,
    onDismiss,
  };

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const fade = (toValue: number, time: number, onEnd: () => void) =>
      Animated.timing(opacity, { toValue, duration: time, useNativeDriver: false }).start(({ finished }) => {
        if (finished) onEnd();
      });
    // A toast may have been drawn again before this effect is cleaned up.
    const report = () => latest.current.visible === visible && latest.current.onDismiss();
    const fadeOut = () => fade(0, FADE_OUT, report);
    const isToHide = () => Number.isFinite(latest.current.stay);

    if (visible) {
      fade(1, FADE_IN, () => {
        // The screen reader may turn out to be on only after the time has begun to run.
        if (isToHide()) timer = setTimeout(() => isToHide() && fadeOut(), latest.current.stay);
      });
    } else {
      fadeOut();
    }
    return () => {
      clearTimeout(timer);
      opacity.stopAnimation();
    };
  }, [visible, opacity]);

  return opacity;
}
