import { createRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { setAccessibilityFocus } from '../device/accessibilityFocus';

/**
 * Moves the focus of the keyboard and of screen readers from field to field, and skips refs that no field has. After
 * the last field, the keyboard closes.
 */
export function useFieldChain(length: number) {
  const [inputs] = useState(() => Array.from({ length }, () => createRef<TextInput>()));

  function moveTo(position: number): void {
    const input = inputs.slice(position).find(({ current }) => current);
    if (input) {
      input.current?.focus();
      setAccessibilityFocus(input);
    } else Keyboard.dismiss();
  }

  return { inputs, moveTo };
}
