import { screen, waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { usePlexaConfig } from './event/usePlexaConfig';
import { useUserInfo } from './people/useUserInfo';

const event = createTestEvent();
const phone = setUpPhone(event);

test('knows who uses the event, and what the web product allows to attendees', async () => {
  const nobody = await phone.showHook(() => ({ user: useUserInfo(), web: usePlexaConfig(event.id) }));
  await waitFor(() => expect(nobody.result.current.user.attendeeId).toBeNull());
  expect(nobody.result.current.user.profile).toEqual({});
  expect(nobody.result.current.web).toEqual({ isPlexaWebEnabled: false });
  screen.unmount();

  await phone.logIn(ada);
  await phone.client.clearStore();
  const attendee = await phone.showHook(() => ({ user: useUserInfo(), web: usePlexaConfig(event.id) }));
  await waitFor(() => expect(attendee.result.current.web.isPlexaWebEnabled).toBe(true));
  await waitFor(() => expect(attendee.result.current.user).toMatchObject({ attendeeId: ada.id }));
  expect(attendee.result.current.user).toMatchObject({
    attendeeIsGuest: false,
    profile: { firstName: 'Ada' },
  });
});
