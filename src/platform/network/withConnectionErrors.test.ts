/*
 * Runs PubNub's own transport for React Native on a failing `fetch` wrapped by
 * `withConnectionErrors`, and checks the category of the resulting error.
 */
import { withConnectionErrors } from './withConnectionErrors';

interface Transport {
  makeSendable(request: object): [response: Promise<unknown>, controller: { abort(): void }];
}

const log = { debug: jest.fn(), trace: jest.fn(), warn: jest.fn() };
const { ReactNativeTransport } = jest.requireActual<{
  ReactNativeTransport: new (logger: object) => Transport;
}>('pubnub/lib/transport/react-native-transport');

test.each([
  ['a connection that the phone has aborted', false, 'PNNetworkIssuesCategory'],
  ['a request that PubNub has aborted', true, 'PNCancelledCategory'],
])('PubNub recognises %s', async (_, isAborted, category) => {
  const fail = async () => {
    if (isAborted) controller.abort();
    // The message contains "abort" in both cases, so only the signal tells them apart: if it has
    // aborted, the wrapper passes the failure on, otherwise it throws "Network request failed".
    throw new Error('fetch failed: java.net.SocketException: Software caused connection abort');
  };
  jest.spyOn(globalThis, 'fetch').mockImplementation(withConnectionErrors(fail));
  const request = { origin: 'https://pubsub.example.com', path: '/', method: 'GET', timeout: 0.1 };
  const [response, controller] = new ReactNativeTransport(log).makeSendable(request);
  await expect(response).rejects.toMatchObject({ category });
});
