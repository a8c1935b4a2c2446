import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { WebViewProps } from '@/platform/content/WebViewProps';
import { consoleLogClient, setLogClient } from '@/services/logging/logger';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { SimpleWebView } from './SimpleWebView';

let webView: WebViewProps;
jest.mock('@/platform/content/WebView', () => ({
  WebView: (props: WebViewProps) => {
    webView = props;
    return null;
  },
}));

const log = jest.fn();
beforeAll(() => setLogClient({ log: ({ message }) => log(message) }));
afterAll(() => setLogClient(consoleLogClient));

const wrapper = ({ children }: { children: React.ReactNode }) => (
  <RuntimeConfigProvider config={defaultRuntimeConfig}>{children}</RuntimeConfigProvider>
);

const layOut = () => fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width: 390 } } });
const error = 'Something went wrong';

test('an error shows until another page is opened, and the log contains no secrets from the URL', () => {
  const { rerender } = render(<SimpleWebView uri="https://me:you@a.b/login?code=42#x" />, { wrapper });
  layOut();
  act(() => webView.onError({ code: -6, description: 'No connection' }));
  expect(screen.getByText(error)).toBeTruthy();
  expect(log).toHaveBeenLastCalledWith('Error loading uri "https://a.b/login": -6 - No connection');

  rerender(<SimpleWebView uri="https://a.b/other" />);
  expect(screen.queryByText(error)).toBeNull();
  expect(webView.uri).toBe('https://a.b/other');
});

test('the server’s page for an HTTP error shows, unless the screen replaces it', () => {
  const gone = { statusCode: 404, description: 'Gone' };
  const { rerender } = render(<SimpleWebView uri="https://a.b" />, { wrapper });
  layOut();
  act(() => webView.onHttpError(gone));
  expect(screen.queryByText(error)).toBeNull();
  rerender(<SimpleWebView uri="https://a.b" onHttpError={() => <Text>No such page</Text>} />);
  expect(screen.getByText('No such page')).toBeTruthy();
  expect(log).toHaveBeenLastCalledWith('Http Error: 404 - Gone');
});

test.each([
  ['an error shows if the server does not respond', false],
  ['a page that has begun to load may take any time', true],
])('%s', (_, responds) => {
  jest.useFakeTimers();
  render(<SimpleWebView uri="https://a.b" />, { wrapper });
  layOut();
  if (responds) act(() => webView.onResponse({ url: webView.uri }));
  act(() => jest.advanceTimersByTime(60_000));
  jest.useRealTimers();
  expect(screen.queryAllByText(error)).toHaveLength(responds ? 0 : 1);
});
