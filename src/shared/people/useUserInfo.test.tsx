/*
 * Runs the hook against a test event, first anonymously and then as a logged-in attendee.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { useUserInfo } from './useUserInfo';

const event = createTestEvent();
const phone = setUpPhone(event);

test('returns the logged-in attendee, and no data for an anonymous user', async () => {
  const anonymous = await phone.renderHook(useUserInfo);
  // Null marks the end of loading. The empty profile alone wouldn't, since it is also empty
  // before.
  await waitFor(() => expect(anonymous.result.current.attendeeId).toBeNull());
  expect(anonymous.result.current.profile).toEqual({});
  screen.unmount();

  await phone.logIn(ada);
  // Without this, Apollo could answer from the anonymous user's cached result.
  await phone.client.clearStore();
  const attendee = await phone.renderHook(useUserInfo);
  await waitFor(() => expect(attendee.result.current).toMatchObject({ attendeeId: ada.id }));
  expect(attendee.result.current).toMatchObject({ attendeeIsGuest: false, profile: { firstName: 'Ada' } });
});
