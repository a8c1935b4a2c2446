import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';

/** What the form can be scrolled beyond its end. Only iOS knows a content inset. */
function getRoomBelow(): number {
  const form = screen.UNSAFE_getByType(ScrollView);
  if (Platform.OS === 'ios') return form.props.contentInset.bottom;
  return StyleSheet.flatten(form.findAllByType(View).at(-1)?.props.style)?.height ?? 0;
}

test('a form gets as much room below its end as the keyboard covers', () => {
  const frame = { getBoundingClientRect: () => ({ top: 100, height: 700 }) };
  Object.assign(ScrollView.prototype, { getNativeScrollRef: () => frame });
  render(
    <KeyboardAwareScrollView>
      <TextInput />
    </KeyboardAwareScrollView>,
  );
  const form = () => screen.UNSAFE_getByType(ScrollView);
  fireEvent(form(), 'contentSizeChange', 400, 600);

  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500, height: 300 } }));
  expect([getRoomBelow(), form().props.scrollEnabled]).toEqual([300, true]);

  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect([getRoomBelow(), form().props.scrollEnabled]).toEqual([0, false]);
});
