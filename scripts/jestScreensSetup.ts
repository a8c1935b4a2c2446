import { configure } from '@testing-library/react-native/pure';

// These libraries throw on import without their native code. Tests import them through the route table, which imports
// all screens. Where a mock is a string, React renders an element with this name in place of the native view.
jest.mock('expo-constants', () => ({}));
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn() }));
jest.mock('react-native-blob-util', () => ({}));
jest.mock('react-native-pdf', () => 'Pdf');
jest.mock('react-native-share', () => ({}));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// Jest runs the app's code for iOS, where buttons that use typed text would otherwise only act after a delay.
jest.mock('@/components/textInputs/usePressAfterAutocorrection', () => ({
  usePressAfterAutocorrection: (onPress: () => void) => onPress,
}));

// Warnings about what the app does on purpose: it passes dialogs in route parameters, names tabs after their first
// screens, and replaces cached lists and records without an id (message 127 of Apollo Client).
const EXPECTED_WARNINGS =
  /^(Non-serializable values|Found screens with the same name|.*%22message%22%3A127%2C)/;
const { warn } = console;
console.warn = (...message) => {
  if (!EXPECTED_WARNINGS.test(String(message[0]))) warn(...message);
};

// The default, one second, is too short on a busy machine.
configure({ asyncUtilTimeout: 15_000 });

// The app also updates itself, after timers, animations and responses. React would warn about each update outside of
// `act`. Testing Library turns this flag on during its own calls.
beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});
