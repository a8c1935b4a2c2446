import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { Snackbar, type SnackbarProps } from './Snackbar';

/** A toast about what people have done: one that comes while they look at another screen waits until they are back. */
export function WaitingSnackbar({ visible, onDismiss, ...props }: SnackbarProps) {
  const isShown = useIsFocused() && visible;
  const dismiss = useRef(onDismiss);
  dismiss.current = onDismiss;
  // Those who have seen it don't find it again.
  useEffect(() => (isShown ? () => dismiss.current?.() : undefined), [isShown]);
  return isShown ? <Snackbar {...props} visible onDismiss={onDismiss} /> : null;
}
