/*
 * Runs the hook against a sandbox service and reads the result through the shared context, as a
 * list of the streaming sessions. The first test covers statuses that arrive while the connection
 * works. The second interrupts it, changes both streams meanwhile, and expects the hook to catch
 * up by searching.
 */
import { waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import * as jitter from '@/platform/network/withJitter';
import * as serverTime from '@/services/serverTime';
import { setUpPhone } from '@/testing/setUpPhone';
import { createStreamedEvent, setStreamStatus } from '@/testing/streamedEvent';
import { ada } from '../../../sandbox/testEvent';
import { useBulkStreamStatusSubscription } from './useBulkStreamStatusSubscription';
import { useWebcastStreamStatusContext } from './webcastStreamStatusContext';

const event = createStreamedEvent();
const phone = setUpPhone(event, ada);

afterEach(() => jest.restoreAllMocks());

function useStreaming() {
  useBulkStreamStatusSubscription({ eventId: event.id, refetchData: () => undefined, isLoggedIn: true });
  // Filters a fixed list, so the results keep this order and name no other session.
  return ['keynote', 'finale'].filter(useWebcastStreamStatusContext(true).isSessionStreaming);
}

test('knows which sessions are streaming now, and notices when streams start and stop', async () => {
  const { result } = await phone.renderHook(useStreaming);
  await waitFor(() => expect(result.current).toEqual(['keynote']));

  // Repeats the change, since the subscription may not be open yet.
  await waitFor(async () => {
    await setStreamStatus(phone.sandbox, 'keynote', 'Finished');
    expect(result.current).toEqual([]);
  });
  await setStreamStatus(phone.sandbox, 'finale', 'Processing');
  await waitFor(() => expect(result.current).toEqual(['finale']));
});

test('loads what has changed during a long interruption, even if the first requests fail', async () => {
  AppState.currentState = 'active';
  // Fixes the jittered delay at 100, so that retries come within the time that `waitFor` allows.
  jest.spyOn(jitter, 'withJitter').mockReturnValue(100);
  const faults = (method: string, path = '', body?: object) =>
    fetch(`${phone.sandbox.url}/control/faults${path}`, { method, body: JSON.stringify(body) });
  const { result } = await phone.renderHook(useStreaming);
  await waitFor(() => expect(result.current).toEqual(['keynote']));

  await faults('PUT', '/graphql', { cut: true });
  await setStreamStatus(phone.sandbox, 'keynote', 'Finished');
  await setStreamStatus(phone.sandbox, 'finale', 'Processing');
  // A day later, the window of four hours either way no longer overlaps the one that was searched
  // first.
  const nextDay = Date.now() + 24 * 3_600_000;
  jest.spyOn(serverTime, 'getServerTime').mockReturnValue(nextDay);
  const failure = new Error('The service is still starting');
  // Fails the next two queries. `catchUp` starts two at once here: one for the sessions around
  // now, one for the keynote, which the hook still takes to be streaming. Later queries reach the
  // real client.
  jest.spyOn(phone.client, 'query').mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
  await faults('DELETE');
  await waitFor(() => expect(result.current).toEqual(['finale']));
});
