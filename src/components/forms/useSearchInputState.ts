import { useMemo, useState } from 'react';
import { Keyboard } from 'react-native';

const INITIAL_STATE = {
  value: '',
  /** The user has submitted the search. */
  isFullSearch: false,
  isSearchFocused: false,
};

export function useSearchInputState() {
  const [state, setState] = useState(INITIAL_STATE);
  const operations = useMemo(() => {
    const change = (changes: Partial<typeof INITIAL_STATE>) =>
      setState((current) => ({ ...current, ...changes }));
    const onClearText = () => change({ value: '', isFullSearch: false });
    return {
      onChangeText: (value: string) => change({ value, isFullSearch: false }),
      onClearText,
      onClearInput: () => change({ value: '', isFullSearch: false, isSearchFocused: true }),
      onSubmitEditing: () => change({ isFullSearch: true }),
      onClearSearch: () => {
        onClearText();
        Keyboard.dismiss();
      },
      onFocus: () => change({ isSearchFocused: true }),
      onBlur: () =>
        setState(({ value, isFullSearch }) => ({
          value,
          isSearchFocused: false,
          isFullSearch: isFullSearch && value !== '',
        })),
    };
  }, []);
  return { ...state, ...operations };
}
