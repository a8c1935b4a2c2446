import { render, screen } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { Text } from 'react-native';
import { pressWithTouch } from '@/testing/pressWithTouch';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { useExternalWebview } from './useExternalWebview';

jest.mock('@/platform/device/operatingSystem', () => ({ operatingSystem: 'android' }));

function Link({ url }: { url: string }) {
  const open = useExternalWebview();
  return <Text onPress={() => open(url)}>Fair</Text>;
}

// Android finds no browser for an upper-case scheme.
test.each([
  ['fair.example', 'https://fair.example'],
  ['HTTPS://fair.example/A', 'https://fair.example/A'],
])('a double press on Android opens one browser tab for "%s", in the app’s own task', (url, opened) => {
  jest.mocked(openBrowserAsync).mockClear();
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <Link url={url} />
    </RuntimeConfigProvider>,
  );
  pressWithTouch(screen.getByText('Fair'));
  pressWithTouch(screen.getByText('Fair'));
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([
    [opened, expect.objectContaining({ createTask: false })],
  ]);
});
