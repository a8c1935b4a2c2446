import { act, screen, waitFor } from '@testing-library/react-native';
import { useQuery } from '@/graphql/client';
import { GET_PLEXA_CONFIG } from '@/graphql/operations/events';
import { setNetworkState } from '@/platform/network/networkState.node';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { usePlexaConfig } from './usePlexaConfig';

const event = createTestEvent();
const phone = setUpPhone(event);

test('the configuration is fetched again after a failed request', async () => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('graphql', { status: 400 });
  const { result } = await phone.renderHook(() => ({
    web: usePlexaConfig(event.id),
    failure: useQuery(GET_PLEXA_CONFIG).error,
  }));
  await waitFor(() => expect(result.current.failure).toBeDefined());
  expect(result.current.web.isPlexaWebEnabled).toBe(false);

  phone.sandbox.faults.restoreAll();
  for (const isInternetReachable of [false, true]) act(() => setNetworkState({ isInternetReachable }));
  await waitFor(() => expect(result.current.web.isPlexaWebEnabled).toBe(true));
});

test('the web product is enabled only for attendees', async () => {
  const anonymous = await phone.renderHook(() => usePlexaConfig(event.id));
  await waitFor(() => expect(anonymous.result.current).toEqual({ isPlexaWebEnabled: false }));
  screen.unmount();

  await phone.logIn(ada);
  const attendee = await phone.renderHook(() => usePlexaConfig(event.id));
  await waitFor(() => expect(attendee.result.current.isPlexaWebEnabled).toBe(true));
});
