/*
 * Covers the states of a text field that depend on more than its props: the focus, the modal
 * around it and the number of typed characters. The text box is tested through the message below
 * it, which counts down to the limit and is announced at certain counts.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { TextInput as PlatformInput } from 'react-native';
import * as accessibility from '@/platform/device/accessibility';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ModalShownContext } from '../overlays/ModalShownContext';
import { TextInput } from './TextInput';
import { TextBox } from './textInputPresets';

const input = () => screen.getByTestId('text-input');
const helperLine = () => screen.getByTestId('text-input-help-message');
const clearButton = () => screen.queryByTestId('text-input-clear');

test('the clear button only shows while the field has the focus and a text', () => {
  const onChangeText = jest.fn();
  renderWithTheme(
    <TextInput backgroundColor="#FFFFFF" textInput={{ editable: true }} onChangeText={onChangeText} />,
  );
  // The field gets no `value`, so its count of characters comes from typing alone.
  fireEvent.changeText(input(), 'H');
  expect(clearButton()).toBeNull();
  fireEvent(input(), 'focus');
  fireEvent.press(screen.getByTestId('text-input-clear'));
  expect(onChangeText.mock.calls).toEqual([['H'], ['']]);
  expect(clearButton()).toBeNull();
});

test('a field with `autoFocus` takes the focus once its modal is on the screen', () => {
  // Spies on the prototype, since the input's instance is only created by rendering.
  const focus = jest.spyOn(PlatformInput.prototype, 'focus');
  const field = (isShown: boolean) => (
    <ModalShownContext value={isShown}>
      <TextInput backgroundColor="#FFFFFF" textInput={{ autoFocus: true }} />
    </ModalShownContext>
  );
  const { rerender } = renderWithTheme(field(false));
  expect([input().props.autoFocus, focus.mock.calls.length]).toEqual([false, 0]);
  rerender(field(true));
  expect([input().props.autoFocus, focus.mock.calls.length]).toEqual([true, 1]);
});

test('a text box announces when 10 and 0 characters remain, and lets the user shorten a text over its limit', () => {
  const announce = jest.spyOn(accessibility, 'announce').mockReset();
  const box = (length: number) => (
    <TextBox
      backgroundColor="#FFFFFF"
      characterLimit={200}
      helperText="Be kind"
      readTextInputHelperMessage
      textInput={{ value: 'a'.repeat(length) }}
    />
  );
  const { rerender } = renderWithTheme(box(189));
  // The style with 11 characters left serves as the reference for a message without an error.
  const calmStyle = helperLine().props.style;
  // These lengths leave 10, 5 and 0 characters. The 5 stays silent, and 0 doesn't count as an
  // error yet.
  for (const length of [190, 195, 200]) rerender(box(length));
  expect(announce.mock.calls).toEqual([[expect.stringMatching(/^10 /)], [expect.stringMatching(/^0 /)]]);
  expect(helperLine().props.style).toEqual(calmStyle);

  rerender(box(203));
  // The limit is 200, but the input's maximum rises to the 203 characters that are already there,
  // so that the text isn't cut off while the user shortens it.
  expect(input().props.maxLength).toBe(203);
  expect(helperLine()).toHaveTextContent(/-3/);
  expect(helperLine().props.style).not.toEqual(calmStyle);
});
