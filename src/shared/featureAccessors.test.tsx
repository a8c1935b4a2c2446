import { act, screen, waitFor } from '@testing-library/react-native';
import { useQuery } from '@/graphql/client';
import { GET_PLEXA_CONFIG } from '@/graphql/operations/events';
import { setNetworkState } from '@/platform/network/networkState.node';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { usePlexaConfig } from './event/usePlexaConfig';
import { useUserInfo } from './people/useUserInfo';

const event = createTestEvent();
const phone = setUpPhone(event);

test('asks for the web product again after a lost request, or nobody would see an appointment', async () => {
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

test('knows who uses the event, and what the web product allows to attendees', async () => {
  const nobody = await phone.renderHook(() => ({ user: useUserInfo(), web: usePlexaConfig(event.id) }));
  await waitFor(() => expect(nobody.result.current.user.attendeeId).toBeNull());
  expect(nobody.result.current.user.profile).toEqual({});
  expect(nobody.result.current.web).toEqual({ isPlexaWebEnabled: false });
  screen.unmount();

  await phone.logIn(ada);
  await phone.client.clearStore();
  const attendee = await phone.renderHook(() => ({ user: useUserInfo(), web: usePlexaConfig(event.id) }));
  await waitFor(() => expect(attendee.result.current.web.isPlexaWebEnabled).toBe(true));
  await waitFor(() => expect(attendee.result.current.user).toMatchObject({ attendeeId: ada.id }));
  expect(attendee.result.current.user).toMatchObject({
    attendeeIsGuest: false,
    profile: { firstName: 'Ada' },
  });
});
