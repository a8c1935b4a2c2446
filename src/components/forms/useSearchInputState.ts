/*
 * Keeps the text, focus and submissions of a search field, and derives from them whether to run a
 * full search.
 */
import { useMemo, useState } from 'react';
import { Keyboard } from 'react-native';

const INITIAL_STATE = {
  value: '',
  /** How often the user has submitted the current text. */
  submissions: 0,
  isSearchFocused: false,
};

export function useSearchInputState() {
  const [state, setState] = useState(INITIAL_STATE);
  // The operations use state updaters and never read `state` directly, so they can stay the same
  // across renders.
  const operations = useMemo(() => {
    const change = (changes: Partial<typeof INITIAL_STATE>) =>
      setState((current) => ({ ...current, ...changes }));
    const onClearText = () => change({ value: '', submissions: 0 });
    return {
      onChangeText: (value: string) => change({ value, submissions: 0 }),
      onClearText,
      // Unlike `onClearText`, this also marks the search as focused.
      onClearInput: () => change({ value: '', submissions: 0, isSearchFocused: true }),
      onSubmitEditing: () => setState((current) => ({ ...current, submissions: current.submissions + 1 })),
      onClearSearch: () => {
        onClearText();
        Keyboard.dismiss();
      },
      onFocus: () => change({ isSearchFocused: true }),
      // Leaving an empty field forgets its submissions; with a text, the full search stays.
      onBlur: () =>
        setState(({ value, submissions }) => ({
          value,
          isSearchFocused: false,
          submissions: value === '' ? 0 : submissions,
        })),
    };
  }, []);
  // Submitting "ab" makes this true; typing "abc" resets it to false.
  return { ...state, isFullSearch: state.submissions > 0, ...operations };
}
