import { setTimeout as wait } from 'node:timers/promises';
import { AuthManager } from '@/account/authManager';
import { getRetiredPubNubConfigs } from '@/database/announcements/pubNubConfigs';
import { EventVisibility } from '@/graphql/enums/events';
import { UNREAD_NOTIFICATION_COUNT } from '@/graphql/operations/pubNub';
import { GET_ANNOUNCEMENTS } from '@/graphql/operations/userAnnouncements';
import { removeUserData } from '@/graphql/resolvers/people/removeUserData';
import { type LogEntry, setLogClient } from '@/services/logging/logger';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { channelOf, channelsOf } from '../../../sandbox/services/announcements/channels';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { setEventRecord } from '../eventRecords';
import { fetchPubnubHistoryAndMessageAction } from './catchUp';
import { followAnnouncements } from './followAnnouncements';
import { createAnnouncements, markAnnouncementsAsReadForIds } from './intake';
import { PubNubManager } from './pubNubManager';
import { releaseRetiredConfigs } from './retiredConfigs';

const event = createTestEvent({ announcements: [{ id: 'welcome', title: 'Welcome' }] });
const { id: eventId, environment } = event;
const address = { eventId, environment };

let phone: TestPhone;
let manager: PubNubManager;
let stop: (() => void) | undefined;
let log: LogEntry[];

beforeEach(async () => {
  log = [];
  setLogClient({ log: (entry) => log.push(entry) });
  phone = await openOnTestPhone(event);
  const settings = { loginRequired: false, visibility: EventVisibility.PublicUnlocked };
  await phone.context.eventDatabase.updateDocument('EventMobileSettings', eventId, settings);
  await setEventRecord(phone.client, environment, eventId, {
    downloadStatus: 'DOWNLOADED',
    accessCodeVerified: true,
  });
  manager = new PubNubManager(phone.client);
});

afterEach(async () => {
  stop?.();
  await manager.inTurn(async () => {});
  await releaseRetiredConfigs();
  await phone.switchOff();
});

async function control(path: string, fields?: object) {
  const request = fields && { method: 'POST', body: JSON.stringify(fields) };
  return (await fetch(`${phone.sandbox.url}/control/announcements/${path}`, request)).json();
}

const announce = (title: string, attendeeId?: string) => control('announce', { eventId, title, attendeeId });

async function titles(isRead?: boolean) {
  const { event } = await phone.ask(GET_ANNOUNCEMENTS, { eventId, filters: { isRead } });
  return event?.user.announcements?.map(({ title }) => title).sort();
}

async function until(read: () => Promise<unknown>, expected: unknown): Promise<void> {
  for (let turn = 0; turn < 600 && JSON.stringify(await read()) !== JSON.stringify(expected); turn++)
    await wait(50);
  expect(await read()).toEqual(expected);
}

async function follow(): Promise<void> {
  stop = followAnnouncements(manager, address);
  await until(async () => (await titles())?.includes('Welcome'), true);
}

test('announcements come from the history and live, past a malformed one, and go when withdrawn', async () => {
  await follow();
  await control('publish', { channel: channelOf(event), message: '{"id":"broken"}' });
  await announce('Not for visitors', ada.id);
  await announce('Lunch');
  await until(titles, ['Lunch', 'Welcome']);
  await control('withdraw', { id: 'welcome' });
  await until(titles, ['Lunch']);
});

test('a history of several pages comes whole, and the service counts the same', async () => {
  for (let index = 1; index < 200; index++) await announce(`No. ${index}`);
  await follow();
  await until(async () => (await titles())?.length, 200);
  const counted = await phone.ask(UNREAD_NOTIFICATION_COUNT, { eventId });
  expect(counted.event?.user.unreadNotificationCount).toBe(200);
});

test.each<[string, () => unknown]>([
  ['a cut', () => phone.sandbox.faults.set('announcements', { cut: true })],
  ['an outage', () => phone.sandbox.faults.set('announcements', { status: 500 })],
  ['an expired key', () => control('expireKeys', {})],
])('nothing is lost or doubled by %s, and no key is logged', async (_, disturb) => {
  await follow();
  const authKey = manager.getPubNubConfigs()?.authKey;
  await disturb();
  await announce('Meanwhile');
  await until(async () => log.some(({ message }) => /pubnub|channels/i.test(message)), true);
  phone.sandbox.faults.restoreAll();
  await announce('Afterwards');
  await until(titles, ['Afterwards', 'Meanwhile', 'Welcome']);
  expect(JSON.stringify(log)).not.toContain(authKey);
});

test('what a visitor has read stays read after the login, and receipts of other devices count', async () => {
  await follow();
  await markAnnouncementsAsReadForIds({ ...address, client: phone.client }, ['welcome']);
  stop?.();
  await phone.logIn(ada);
  const { id } = await announce('For Ada', ada.id);
  await follow();
  await until(() => titles(true), ['Welcome']);
  await until(
    async () => JSON.stringify(await control('messages')).includes('"announcementIds":["welcome"]'),
    true,
  );

  const message = JSON.stringify({ announcementIds: [id] });
  await control('publish', { channel: channelOf(event, ada.id, '-pnread'), message });
  await until(() => titles(false), []);
});

test('an offline logout leaves nothing private, and the service hears of it later', async () => {
  await phone.logIn(ada);
  await announce('For Ada', ada.id);
  manager.deviceToken = { token: 'phone' };
  await follow();
  await until(() => control('devices'), { phone: channelsOf(event, ada.id) });
  await fetchPubnubHistoryAndMessageAction(manager, address);

  phone.sandbox.faults.set('announcements', { cut: true });
  const { eventDatabase } = phone.context;
  await AuthManager.getInstance().endLogin(eventId, environment, () =>
    removeUserData(eventId, ada.id, eventDatabase),
  );
  const late = {
    notificationId: 'late',
    title: 'Late',
    channelName: channelOf(event, ada.id),
    timeToken: '1',
  };
  await createAnnouncements({ ...address, client: phone.client, attendeeId: ada.id }, [late]);
  expect(await titles()).toEqual(['Welcome']);
  expect(await eventDatabase.getDocuments('PubNub')).toEqual([]);

  phone.sandbox.faults.restoreAll();
  await until(() => control('devices'), { phone: channelsOf(event) });
  expect(await control('grants')).toEqual([channelsOf(event)]);
  expect(await getRetiredPubNubConfigs()).toEqual([]);
});
