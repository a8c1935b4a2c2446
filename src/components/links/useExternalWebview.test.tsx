import { render, screen } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { Text } from 'react-native';
import { pressWithTouch } from '@/testing/pressWithTouch';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { useExternalWebview } from './useExternalWebview';

jest.mock('@/platform/device/operatingSystem', () => ({ operatingSystem: 'android' }));

function Link() {
  const open = useExternalWebview();
  return <Text onPress={() => open('fair.example')}>Fair</Text>;
}

test('a double press on Android opens one browser tab, in the app’s own task', () => {
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <Link />
    </RuntimeConfigProvider>,
  );
  pressWithTouch(screen.getByText('Fair'));
  pressWithTouch(screen.getByText('Fair'));
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([
    ['https://fair.example', expect.objectContaining({ createTask: false })],
  ]);
});
