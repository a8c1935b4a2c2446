import { useRef } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** Time from a press until iOS has reported the corrected text. */
const CORRECTION_DELAY_MS = 50;

/**
 * Returns the press handler for a button that uses typed text. When the user touches a button, iOS corrects the last
 * word, but reports the new text only after the press. On iOS, the latest `onPress` is therefore called after a short
 * delay, and further presses during the delay are ignored.
 */
export function usePressAfterAutocorrection(onPress: () => void): () => void {
  const latestOnPress = useRef(onPress);
  latestOnPress.current = onPress;
  const isWaiting = useRef(false);
  if (operatingSystem !== 'ios') return onPress;

  return () => {
    if (isWaiting.current) return;
    isWaiting.current = true;
    // The timer also fires if the screen closes during the delay: the user has pressed the button.
    setTimeout(() => {
      isWaiting.current = false;
      latestOnPress.current();
    }, CORRECTION_DELAY_MS);
  };
}
