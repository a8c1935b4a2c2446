// These libraries fail as they load without their native code, and the table of all screens loads them.
// A view is left as an element of its name.
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn() }));
jest.mock('react-native-blob-util', () => ({}));
jest.mock('react-native-pdf', () => 'Pdf');
jest.mock('react-native-share', () => ({}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
