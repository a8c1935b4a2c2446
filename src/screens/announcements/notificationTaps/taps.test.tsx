import { Linking } from 'react-native';
import { setMockTTLOverrides } from '@/account/authManager';
import { GET_CURRENT_USER_DATA } from '@/graphql/operations/users';
import { NavigationActions } from '@/navigation/navigationActions';
import type { TappedNotification } from '@/navigation/routeParams';
import { PubNubManager } from '@/replication/announcements/pubNubManager';
import { setEventRecord } from '@/replication/eventRecords';
import { onPressNotification } from '@/shared/notifications/notificationLinking';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { onNotificationScreenHandler } from './onNotificationScreenHandler';
import { openDestination } from './openDestination';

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

afterEach(() => {
  jest.restoreAllMocks();
  setMockTTLOverrides({});
});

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
  await phone.renderScreen(() => null);
  const navigate = jest.spyOn(NavigationActions, action).mockReturnValue();
  await onPressNotification(phone.client, tap(changes));
  expect(navigate).toHaveBeenCalledTimes(1);
});

test.each([
  ['refuses', { status: 503 }],
  ['is silent', { delay: 12_000 }],
])(
  'a link opens within seconds while the login can’t be renewed, because the service %s',
  async (_, fault) => {
    setMockTTLOverrides({ bearerTokenTTL: 0 });
    await phone.logIn(ada);
    await phone.execute(GET_CURRENT_USER_DATA, { eventId: event.id });
    phone.sandbox.faults.set('login', fault);
    const open = jest.spyOn(NavigationActions, 'openSpeakerDetail').mockReturnValue();

    const link = tap({ ...personal, contentType: 'LinkedPage', content: { type: 'Speakers', id: 'grace' } });
    const start = Date.now();
    await onNotificationScreenHandler(phone.client, new PubNubManager(phone.client), link, () => true);
    expect(open).toHaveBeenCalledTimes(1);
    expect(Date.now() - start).toBeLessThan(8_000);
  },
);

test.each([
  [' https://example.com/a b%20c ', [['https://example.com/a%20b%20c']]],
  ['intent://settings', []],
])('hands only safe addresses to the system: %s', (href, calls) => {
  jest.spyOn(NavigationActions, 'openAnnouncements').mockReturnValue();
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  openDestination(tap({ contentType: 'WebUrl', content: { href } }), true);
  expect(openURL.mock.calls).toEqual(calls);
});
