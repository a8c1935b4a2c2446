import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useNavigation } from '../navigationHooks';
import { Snackbar, type SnackbarProps } from './Snackbar';

/** A toast about what people have done: one that comes while they look at another screen waits until they are back. */
export function DeferredSnackbar({ visible, onDismiss, ...props }: SnackbarProps) {
  const navigation = useNavigation();
  const isShown = useIsFocused() && visible;
  const dismiss = useRef(onDismiss);
  dismiss.current = onDismiss;
  // Those who have seen it don't find it again. One that its owner hides for a while may still come back.
  useEffect(
    () => (visible ? navigation.addListener('blur', () => dismiss.current?.()) : undefined),
    [navigation, visible],
  );
  return isShown ? <Snackbar {...props} visible onDismiss={onDismiss} /> : null;
}
