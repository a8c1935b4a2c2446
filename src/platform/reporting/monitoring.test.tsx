import { fireEvent, render, screen } from '@testing-library/react-native/pure';
import { NativeModules, Pressable } from 'react-native';

// The phones' own, in whose place tests take the browser's.
const { monitoring } = jest.requireActual<typeof import('./monitoring')>('./monitoring.ts');

const told: string[] = [];
const done = async () => undefined;

test('monitoring hears of requests and presses, but of no keys and no spoken labels', async () => {
  Object.assign(globalThis, { XMLHttpRequest: class {} });
  NativeModules.DdSdk = { initialize: done, sendTelemetryLog: done };
  NativeModules.DdRum = {
    startResource: async (_key: string, method: string, url: string) => told.push(`${method} ${url}`),
    stopResource: done,
    addAction: async (_type: string, name: string) => told.push(name),
  };
  const settings = { clientToken: 'token', applicationId: 'app', environment: 'production' };
  await monitoring?.initialize({ ...settings, firstPartyDomains: [] });

  // Nothing listens there.
  await expect(fetch('http://localhost:1/login?magicTokenId=secret')).rejects.toThrow();
  const label = 'Message to Nora Whitcombe';
  render(<Pressable accessibilityLabel={label} onPress={() => undefined} />);
  const pressed = { elementType: 'View', memoizedProps: { accessibilityLabel: label } };
  fireEvent.press(screen.getByLabelText(label), { _targetInst: pressed });

  expect(told).toEqual(['GET http://localhost:1/login', 'View']);
});
