/*
 * Drives a search field with fake timers, to check when it reports its text and how it closes. The
 * text lives in the field, so the tests read it from the input and compare it with the calls that
 * reach the caller.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { watchBackButton } from '@/testing/watchBackButton';
import { SearchInput } from './SearchInput';

beforeEach(() => jest.useFakeTimers());

/**
 * Timers that run out here update React state, which has to happen inside `act`.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a search field reports the text after a pause in typing, and nothing once it is closed', () => {
  const onChangeText = jest.fn(async (_text: string) => undefined);
  const onClose = jest.fn();
  const search = (value: string) => (
    <SearchInput
      backgroundColor="#FFFFFF"
      textInput={{ value }}
      onChangeText={onChangeText}
      onClose={onClose}
    />
  );
  const { rerender } = renderWithTheme(search(''));
  const input = screen.getByTestId('search-input-text-input');
  expect(screen.queryByTestId('search-input-text-input-clear')).toBeNull();

  // Each letter comes 150 ms after the last and restarts the default pause of 200 ms. Only the
  // empty initial text has been reported until another 50 ms complete the pause after "Hal".
  for (const text of ['H', 'Ha', 'Hal']) {
    fireEvent.changeText(input, text);
    pass(150);
  }
  expect(onChangeText.mock.calls).toEqual([['']]);
  pass(50);
  expect(onChangeText.mock.lastCall).toEqual(['Hal']);

  // A new `value` from the caller doesn't replace the typed text.
  rerender(search('Something else'));
  expect(input.props.value).toBe('Hal');

  fireEvent.press(screen.getByTestId('search-input-text-input-clear'));
  expect(input.props.value).toBe('');
  // Closing empties the field before "Hall" has settled, so the only further report is the empty
  // text.
  fireEvent.changeText(input, 'Hall');
  fireEvent.press(screen.getByTestId('search-input-closeButton'));
  pass(200);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onChangeText.mock.calls).toEqual([[''], ['Hal'], ['']]);
});

test('the back button closes a search, unless the search has a screen of its own', async () => {
  const pressBack = watchBackButton();
  const onClose = jest.fn();
  const { rerender } = renderWithTheme(<SearchInput backgroundColor="#FFFFFF" onClose={onClose} />);
  expect(await pressBack()).toBe(true);
  expect(onClose).toHaveBeenCalledTimes(1);
  rerender(<SearchInput backgroundColor="#FFFFFF" showCloseButton={false} />);
  expect(await pressBack()).toBe(false);
});
