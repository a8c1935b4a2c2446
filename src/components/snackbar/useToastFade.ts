import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useScreenReaderEnabled } from '../device/useScreenReaderEnabled';

const DURATIONS_MS = { short: 4000, medium: 6000, long: 10000, infinite: Number.POSITIVE_INFINITY };

export type SnackbarDuration = keyof typeof DURATIONS_MS | number;

const FADE_IN_MS = 200;
const FADE_OUT_MS = 100;

/**
 * Fades a snackbar in, hides it after its duration, and then calls `onDismiss`. With a screen reader, the snackbar
 * stays until the user closes it, since reaching it can take long.
 */
export function useToastFade(visible: boolean, duration: SnackbarDuration, onDismiss: () => void) {
  const [opacity] = useState(() => new Animated.Value(0));
  const isScreenReaderOn = useScreenReaderEnabled();
  const time = typeof duration === 'number' ? duration : DURATIONS_MS[duration];
  const latest = useRef({ stay: 0, onDismiss });
  latest.current = { stay: isScreenReaderOn ? DURATIONS_MS.infinite : time, onDismiss };

  // When a hidden snackbar has faded out, its owner may have just set `visible`, without having rendered yet. So the
  // effect below checks `visible` after the next render.
  const [hasFadedHidden, setHasFadedHidden] = useState(false);
  useLayoutEffect(() => {
    if (!hasFadedHidden) return;
    setHasFadedHidden(false);
    if (!visible) latest.current.onDismiss();
  }, [hasFadedHidden, visible]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const fade = (toValue: number, time: number, onEnd: () => void) =>
      Animated.timing(opacity, { toValue, duration: time, useNativeDriver: false }).start(({ finished }) => {
        if (finished) onEnd();
      });
    const report = () => (visible ? latest.current.onDismiss() : setHasFadedHidden(true));
    const fadeOut = () => fade(0, FADE_OUT_MS, report);
    const isToHide = () => Number.isFinite(latest.current.stay);

    if (visible) {
      fade(1, FADE_IN_MS, () => {
        // Checked again when the time is over, since the screen reader may be detected only after the timer has
        // started.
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

  return { opacity, isClosedByTouch: isScreenReaderOn && Number.isFinite(time) };
}
