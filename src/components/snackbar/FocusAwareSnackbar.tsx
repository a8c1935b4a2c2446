import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useNavigation } from '../navigationHooks';
import { Snackbar, type SnackbarProps } from './Snackbar';

/**
 * A snackbar about something that the user has done. While the user is on another screen, the snackbar waits for their
 * return.
 */
export function FocusAwareSnackbar({ visible, onDismiss, ...props }: SnackbarProps) {
  const navigation = useNavigation();
  const isShown = useIsFocused() && visible;
  const dismiss = useRef(onDismiss);
  dismiss.current = onDismiss;
  // Leaving the screen dismisses a visible snackbar, so that it doesn't show again on return. A hidden one isn't
  // dismissed, since its owner may still show it again.
  useEffect(
    () => (visible ? navigation.addListener('blur', () => dismiss.current?.()) : undefined),
    [navigation, visible],
  );
  return isShown ? <Snackbar {...props} visible onDismiss={onDismiss} /> : null;
}
