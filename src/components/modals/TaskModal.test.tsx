import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Dimensions, KeyboardAvoidingView, StyleSheet, Text, View } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { TaskModal } from './TaskModal';

jest.mock('@/platform/device/operatingSystem', () => ({ operatingSystem: 'android' }));

test('in a short window, the dialog ends above the keyboard', async () => {
  const window = { width: 360, height: 640, scale: 2, fontScale: 1 };
  Dimensions.set({ window });
  renderWithTheme(
    <TaskModal>
      <Text>Ask a question</Text>
    </TaskModal>,
  );
  const frame = () => screen.UNSAFE_getByType(KeyboardAvoidingView).findAllByType(View)[0]?.props;
  const layout = { nativeEvent: { layout: { y: 0, ...window } }, persist: () => undefined };
  await act(async () => frame()?.onLayout(layout));
  const keyboard = { endCoordinates: { screenY: 360, height: 280 } };
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', keyboard));
  expect(StyleSheet.flatten(frame()?.style).height).toBe(360);
});
