import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/**
 * Returns whether a text field has the focus. The field must get the returned `focusHandlers`, which also call the
 * caller's own handlers.
 */
export function useFieldFocus({ onFocus, onBlur }: FocusHandlers, startsFocused = false) {
  const [isFocused, setIsFocused] = useState(startsFocused);
  const focusHandlers: FocusHandlers = {
    onFocus: (event) => {
      setIsFocused(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      setIsFocused(false);
      onBlur?.(event);
    },
  };
  return { isFocused, focusHandlers };
}
