import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { PAN_GESTURE_STATE } from '../videoVocabulary';
import type { ControlsVisibility, ControlWrapper, DragState } from './controls';

const HIDE_AFTER = 5_000;
const FADE = 250;

/** A player's controls show at first and after a tap, and fade when nobody touches them. */
export function useControlsVisibility() {
  const [visibility, setVisibility] = useState<ControlsVisibility>({ value: true, action: 'default' });
  const [opacity] = useState(() => new Animated.Value(1));
  const dragState = useRef<DragState>(PAN_GESTURE_STATE.INACTIVE);

  useEffect(() => {
    if (!visibility.value || dragState.current === PAN_GESTURE_STATE.ACTIVE) return;
    const timer = setTimeout(() => setVisibility({ value: false, action: 'timeout' }), HIDE_AFTER);
    return () => clearTimeout(timer);
  }, [visibility]);

  useEffect(() => {
    if (visibility.action === 'default') return;
    const toValue = visibility.value ? 1 : 0;
    const fade = Animated.timing(opacity, {
      toValue,
      duration: FADE,
      ...NATIVE_DRIVER,
    });
    fade.start();
    return () => fade.stop();
  }, [visibility, opacity]);

  const controlWrapper: ControlWrapper = (action) => {
    if (visibility.value) action();
    setVisibility({ value: true, action: 'user' });
  };
  const toggle = () => setVisibility({ value: !visibility.value, action: 'user' });

  return { isVisible: visibility.value, setVisibility, toggle, controlWrapper, opacity, dragState };
}
