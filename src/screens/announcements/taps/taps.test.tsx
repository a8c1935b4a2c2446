import { Linking } from 'react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import type { TappedNotification } from '@/navigation/routeParams';
import { setEventRecord } from '@/replication/eventRecords';
import { onPressNotification } from '@/shared/notifications/notificationLinking';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { openDestination } from './destinations';

const event = createTestEvent();
const phone = setUpPhone(event);

const tap = (changes: Partial<TappedNotification>): TappedNotification => ({
  eventId: event.id,
  environment: event.environment,
  notificationId: 'news',
  channelName: 'notif_event.public',
  isClickedFromPush: true,
  ...changes,
});

afterEach(() => jest.restoreAllMocks());

const personal = { channelName: 'notif_event.ada' };

test.each([
  ['a public announcement', {}, false, 'openNotificationClickHandlerScreen'],
  ['a visitor’s survey', { content: { type: 'Surveys' } }, false, 'openLogin'],
  ['a private one, logged out', personal, false, 'openLogin'],
  ['a private one, logged in', personal, true, 'openNotificationClickHandlerScreen'],
  ['an event that is not on the phone', { eventId: 'gone' }, false, 'exitEvent'],
] as const)('leads the press on %s', async (_, changes, isLoggedIn, action) => {
  await setEventRecord(phone.client, event.environment, event.id, { downloadStatus: 'DOWNLOADED' });
  if (isLoggedIn) await phone.logIn(ada);
  await phone.show(() => null);
  const navigate = jest.spyOn(NavigationActions, action).mockReturnValue();
  await onPressNotification(phone.client, tap(changes));
  expect(navigate).toHaveBeenCalledTimes(1);
});

test.each([
  ['https://example.com/a b%20c', [['https://example.com/a%20b%20c']]],
  ['intent://settings', []],
])('hands only safe addresses to the system: %s', (href, calls) => {
  jest.spyOn(NavigationActions, 'openAnnouncements').mockReturnValue();
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  openDestination(tap({ contentType: 'WebUrl', content: { href } }), true);
  expect(openURL.mock.calls).toEqual(calls);
});
