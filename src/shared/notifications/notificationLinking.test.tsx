/*
 * Checks which navigation action a tapped notification leads to, depending on its channel, its
 * content, the login and whether its event is on the phone. Each case changes some fields of a
 * public announcement and names the one action that must be called.
 */
import { NavigationActions } from '@/navigation/navigationActions';
import { setEventRecord } from '@/replication/eventRecords';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { onPressNotification } from './notificationLinking';

const event = createTestEvent();
const phone = setUpPhone(event);
const personal = { channelName: 'notif_event.ada' };

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a public announcement', {}, false, 'openNotificationClickHandlerScreen'],
  ['a survey, before the login', { content: { type: 'Surveys' } }, false, 'openLogin'],
  ['a private announcement, before the login', personal, false, 'openLogin'],
  ['a private announcement, after the login', personal, true, 'openNotificationClickHandlerScreen'],
  ['an announcement of an event that is not on the phone', { eventId: 'gone' }, false, 'exitEvent'],
] as const)('a tap on %s opens the right screen', async (_, changes, isLoggedIn, action) => {
  // Only the test event is marked as downloaded. The case with the event "gone" finds no such
  // record and has to leave the event.
  await setEventRecord(phone.client, event.environment, event.id, { downloadStatus: 'DOWNLOADED' });
  if (isLoggedIn) await phone.logIn(ada);
  await phone.renderScreen(() => null);
  // The mock replaces the action, so the test sees the decision without opening a real screen.
  const navigate = jest.spyOn(NavigationActions, action).mockReturnValue();
  await onPressNotification(phone.client, {
    eventId: event.id,
    environment: event.environment,
    notificationId: 'news',
    channelName: 'notif_event.public',
    isClickedFromPush: true,
    ...changes,
  });
  expect(navigate).toHaveBeenCalledTimes(1);
});
