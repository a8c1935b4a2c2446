/*
 * Runs the real Datadog SDK on fake native modules, which record in `told` what would leave the
 * JavaScript side. One request and one press then show which URL and which name are reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native/pure';
import { NativeModules, Pressable } from 'react-native';

// The extension selects the module for phones. Without it, tests import the one for browsers.
const { monitoring } = jest.requireActual<typeof import('./monitoring')>('./monitoring.ts');

const told: string[] = [];
const done = async () => undefined;

test('monitoring reports requests without their queries, and presses without accessibility labels', async () => {
  Object.assign(globalThis, { XMLHttpRequest: class {} });
  // Has to precede `initialize`, which loads the SDK.
  NativeModules.DdSdk = { initialize: done, sendTelemetryLog: done };
  NativeModules.DdRum = {
    startResource: async (_key: string, method: string, url: string) => told.push(`${method} ${url}`),
    stopResource: done,
    addAction: async (_type: string, name: string) => told.push(name),
  };
  const settings = { clientToken: 'token', applicationId: 'app', environment: 'production' };
  await monitoring?.initialize({ ...settings, firstPartyDomains: [] });

  // No server listens on this port.
  await expect(fetch('http://localhost:1/login?magicTokenId=secret')).rejects.toThrow();
  const label = 'Message to Nora Whitcombe';
  render(<Pressable accessibilityLabel={label} onPress={() => undefined} />);
  // Carries the label too, so the SDK could find it if `useAccessibilityLabel` were on.
  const pressed = { elementType: 'View', memoizedProps: { accessibilityLabel: label } };
  fireEvent.press(screen.getByLabelText(label), { _targetInst: pressed });

  // The URL has lost "?magicTokenId=secret", and the press is named after its `elementType`.
  expect(told).toEqual(['GET http://localhost:1/login', 'View']);
});
