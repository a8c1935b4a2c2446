import { configure } from '@testing-library/react-native/pure';

// These libraries fail as they load without their native code, and the table of all screens loads them.
// A view is left as an element of its name.
jest.mock('expo-constants', () => ({}));
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn() }));
jest.mock('react-native-blob-util', () => ({}));
jest.mock('react-native-pdf', () => 'Pdf');
jest.mock('react-native-share', () => ({}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// Libraries warn of what the app does on purpose: dialogs travel in the parameters of their routes, tabs bear the
// names of their first screens, and the cache replaces lists and records without an id (Apollo's message 127).
const EXPECTED_WARNINGS =
  /^(Non-serializable values|Found screens with the same name|.*%22message%22%3A127%2C)/;
const { warn } = console;
console.warn = (...message) => {
  if (!EXPECTED_WARNINGS.test(String(message[0]))) warn(...message);
};

// On a busy machine anything may take long.
configure({ asyncUtilTimeout: 15_000 });

// The app also moves by itself: by its timers, its animations and its services. React would warn of each move that
// no `act` surrounds. The testing library turns this on for its own steps.
beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});
