import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type FocusHandlers = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/** Whether the input that has the handlers has the focus. They also tell the caller's own. */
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
