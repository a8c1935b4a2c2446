// The library fails as it loads without its native code, and the table of all screens loads it.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
