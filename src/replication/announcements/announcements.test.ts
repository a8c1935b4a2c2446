import { setTimeout as wait } from 'node:timers/promises';
import { track } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import { getRetiredPubNubConfigs } from '@/database/announcements/pubNubConfigs';
import { getStrandedDevices, isPushTokenGivenUp } from '@/database/announcements/strandedDevices';
import { type EventContextValue, getEventContext } from '@/database/eventDatabase';
import { EventVisibility } from '@/graphql/enums/events';
import { UNREAD_NOTIFICATION_COUNT } from '@/graphql/operations/pubNub';
import { GET_ANNOUNCEMENTS } from '@/graphql/operations/userAnnouncements';
import { removeUserData } from '@/graphql/resolvers/people/removeUserData';
import { notifications } from '@/platform/push/notifications';
import { setAppActive } from '@/platform/shell/appState.node';
import { type LogEntry, setLogClient } from '@/services/logging/logger';
import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { channelOf, channelsOf } from '../../../sandbox/services/announcements/channels';
import { createTestEvent, ada as invitee } from '../../../sandbox/testEvent';
import { deleteEvent } from '../eventData';
import { setEventRecord } from '../eventRecords';
import { followAnnouncements } from './followAnnouncements';
import { createAnnouncements, markAnnouncementsAsReadForIds } from './ingestMessages';
import { publishNotificationClickFact } from './notificationFacts';
import { fetchPubnubHistoryAndMessageAction } from './pubNubHistory';
import { PubNubManager } from './pubNubManager';
import { PubNubPushClient } from './pubNubPushClient';
import { setupPubNubForEvent, syncPushChannelsForEvent } from './pushChannels';
import { publishMessageForEvent } from './readReceipts';
import { enqueueRetiredConfigTeardown, updatePubNubOnLogout } from './retiredConfigs';
import { clearStrandedDevices } from './strandedDevices';

jest.mock('@/account/analytics', () => ({ ...jest.requireActual('@/account/analytics'), track: jest.fn() }));

const ada = { ...invitee, isGuest: true };
const next = { ...ada, id: 'next', email: 'next@example.com' };
const event = createTestEvent({
  attendees: [ada, next],
  announcements: [{ id: 'welcome', title: 'Welcome' }],
});
const { id: eventId, environment } = event;
const eventKey = { eventId, environment };
const otherId = '22222222-bbbb-4bbb-8bbb-222222222222';
const other = createTestEvent({
  id: otherId,
  access: { isLoginRequired: false, accessCode: 'beans' },
  documents: [{ type: 'Event', id: otherId, title: 'Tea Society Meetup' }],
  hasPushKeyset: true,
});

const neighbourId = '33333333-cccc-4ccc-8ccc-333333333333';
const neighbour = createTestEvent({
  id: neighbourId,
  access: { isLoginRequired: false },
  documents: [{ type: 'Event', id: neighbourId, title: 'On the same keyset' }],
});

let phone: TestPhone;
let manager: PubNubManager;
let stop: (() => void) | undefined;
let log: LogEntry[];

async function finishDownload({ eventId, eventDatabase }: EventContextValue): Promise<void> {
  const settings = { loginRequired: false, visibility: EventVisibility.PublicUnlocked };
  await eventDatabase.updateDocument('EventMobileSettings', eventId, settings);
  await setEventRecord(phone.client, environment, eventId, {
    downloadStatus: 'DOWNLOADED',
    accessCodeVerified: true,
    accessCode: eventId === other.id ? other.access.accessCode : undefined,
  });
}

async function downloadOther(which = other): Promise<EventContextValue> {
  await openDemoEvent(which);
  const context = await getEventContext(environment, which.id);
  await finishDownload(context);
  return context;
}

beforeEach(async () => {
  log = [];
  setLogClient({ log: (entry) => log.push(entry) });
  jest.mocked(track).mockClear();
  phone = await openOnTestPhone(event, other, neighbour);
  await finishDownload(phone.context);
  manager = new PubNubManager(phone.client);
});

afterEach(async () => {
  stop?.();
  await manager.enqueueIncoming(async () => {});
  await enqueueRetiredConfigTeardown();
  await phone.switchOff();
});

async function control(path: string, fields?: object) {
  const request = fields && { method: 'POST', body: JSON.stringify(fields) };
  return (await fetch(`${phone.sandbox.url}/control/announcements/${path}`, request)).json();
}

const announce = (title: string, attendeeId?: string) => control('announce', { eventId, title, attendeeId });

async function titles(isRead?: boolean) {
  const { event } = await phone.execute(GET_ANNOUNCEMENTS, { eventId, filters: { isRead } });
  return event?.user.announcements?.map(({ title }) => title).sort();
}

async function until(read: () => Promise<unknown>, expected: unknown): Promise<void> {
  for (let attempt = 0; attempt < 600 && JSON.stringify(await read()) !== JSON.stringify(expected); attempt++)
    await wait(50);
  expect(await read()).toEqual(expected);
}

async function follow(): Promise<void> {
  stop = followAnnouncements(manager, eventKey);
  await until(async () => (await titles())?.includes('Welcome'), true);
}

test('announcements arrive from the history and live, despite a malformed one, and disappear when withdrawn', async () => {
  await follow();
  await control('publish', { channel: channelOf(event), message: '{"id":"broken"}' });
  await announce('Not for visitors', ada.id);
  await announce('Lunch');
  await until(titles, ['Lunch', 'Welcome']);
  await control('withdraw', { id: 'welcome' });
  await until(titles, ['Lunch']);
});

test('opening an event reads the history only once', async () => {
  const enqueue = jest.spyOn(manager, 'enqueueIncoming');
  await follow();
  await announce('Lunch');
  await until(titles, ['Lunch', 'Welcome']);
  // Once for the catch-up, once for the live message.
  expect(enqueue).toHaveBeenCalledTimes(2);
});

test.each([
  ['a minute in the background', [false], 60_000, [true], 1],
  ['an hour in the background', [false], 3_600_000, [true], 2],
  // iPhones with an always-on display report the app as active while it is suspended.
  ['an hour with a locked phone', [false, true], 3_600_000, [false, true], 2],
])('after %s, no announcement is missing', async (_, before, absence, after, expected) => {
  await follow();
  const enqueue = jest.spyOn(manager, 'enqueueIncoming');
  const now = Date.now();
  before.forEach(setAppActive);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + absence);
  after.forEach(setAppActive);
  clock.mockRestore();
  await announce('Lunch');
  await until(titles, ['Lunch', 'Welcome']);
  expect(enqueue).toHaveBeenCalledTimes(expected);
});

test('an invalid timetoken is not stored as the position of a channel', async () => {
  manager.enter(eventKey, {});
  const { config } = await manager.updatePubNubManager(eventKey);
  await manager.storePosition(config, channelOf(event), 'undefined');
  await follow();
});

test('a history of several pages is read completely, and counted like that', async () => {
  for (let index = 1; index < 200; index++) await announce(`No. ${index}`);
  await follow();
  await until(async () => (await titles())?.length, 200);
  const counted = await phone.execute(UNREAD_NOTIFICATION_COUNT, { eventId });
  expect(counted.event?.user.unreadNotificationCount).toBe(200);
});

test.each<[string, () => unknown]>([
  ['a lost connection', () => phone.sandbox.faults.set('announcements', { cut: true })],
  ['an outage', () => phone.sandbox.faults.set('announcements', { status: 500 })],
  ['an expired key', () => control('expireKeys', {})],
])('no announcement is lost or duplicated by %s, and no key is logged', async (_, disturb) => {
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

test('announcements stay read after a login, and others become read by receipts of other devices', async () => {
  await follow();
  await markAnnouncementsAsReadForIds({ ...eventKey, client: phone.client }, ['welcome']);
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

test('an offline logout deletes private announcements, and later also the push registrations', async () => {
  await phone.logIn(ada);
  await announce('For Ada', ada.id);
  manager.deviceToken = { token: 'phone' };
  await follow();
  await until(() => control('devices'), { phone: channelsOf(event, ada.id) });
  await fetchPubnubHistoryAndMessageAction(manager, eventKey);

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
  await createAnnouncements({ ...eventKey, client: phone.client, attendeeId: ada.id }, [late]);
  expect(await titles()).toEqual(['Welcome']);
  expect(await eventDatabase.getDocuments('PubNub')).toEqual([]);

  phone.sandbox.faults.restoreAll();
  await until(() => control('devices'), { phone: channelsOf(event) });
  expect(await control('grants')).toEqual([channelsOf(event)]);
  expect(await getRetiredPubNubConfigs()).toEqual([]);
});

test('the phone still gets public push messages after the service has ended a login', async () => {
  await phone.logIn(ada);
  manager.deviceToken = { token: 'phone' };
  await follow();
  await until(() => control('devices'), { phone: channelsOf(event, ada.id) });
  // Delays the removal of the attendee's data until the phone has registered again.
  const registration = jest.spyOn(manager, 'saveConfig');
  AuthManager.getInstance().setUserDataRemoval(async (...data) => {
    await until(async () => registration.mock.calls.length > 0, true);
    await removeUserData(...data);
  });
  for (const login of phone.sandbox.world.logins.of(ada.id)) phone.sandbox.world.logins.end(login);
  await expect(AuthManager.getInstance().refreshToken(eventId, environment, true)).rejects.toThrow();
  await enqueueRetiredConfigTeardown();
  await until(() => control('devices'), { phone: channelsOf(event) });
});

test('a catch-up that is still running after a logout requests no more channels of the attendee', async () => {
  await phone.logIn(ada);
  manager.enter(eventKey, {});
  const withValidKey = manager.withValidKey.bind(manager);
  let logout: Promise<void> | undefined;
  jest.spyOn(manager, 'withValidKey').mockImplementation(async (...call) => {
    logout ??= AuthManager.getInstance().endLogin(eventId, environment, () =>
      removeUserData(eventId, ada.id, phone.context.eventDatabase),
    );
    await logout;
    return withValidKey(...call);
  });
  const getConfig = jest.spyOn(manager, 'getPubNubConfig');

  await fetchPubnubHistoryAndMessageAction(manager, eventKey);
  manager.disconnect();
  expect(getConfig).not.toHaveBeenCalledWith(expect.anything(), true);
  expect(log.filter(({ tag }) => /^PubNub(History|MessageAction)$/.test(tag))).toEqual([]);
});

describe('if the key has expired before a logout reaches the service', () => {
  const registered = async () => (await control('devices')).phone.sort();

  beforeEach(async () => {
    jest.spyOn(notifications, 'getToken').mockResolvedValue('phone');
    jest.spyOn(notifications, 'giveUpToken').mockResolvedValue();
    await phone.logIn(ada);
    manager.deviceToken = { token: 'phone' };
    await setupPubNubForEvent(manager, eventKey);
  });
  afterEach(() => jest.restoreAllMocks());

  async function logOutTooLate(): Promise<void> {
    await AuthManager.getInstance().endLogin(eventId, environment, () =>
      removeUserData(eventId, ada.id, phone.context.eventDatabase),
    );
    await control('expireKeys', {});
    await enqueueRetiredConfigTeardown();
    expect(await registered()).toContain(channelOf(event, ada.id));
  }

  test.each(['removeDevice', 'addChannels'] as const)(
    'only the private push channels are removed, even if the app is killed during %s',
    async (step) => {
      const others = [await downloadOther(), await downloadOther(neighbour)];
      for (const each of others) await setupPubNubForEvent(manager, each);
      await logOutTooLate();
      const end = jest.spyOn(PubNubPushClient.prototype, step).mockRejectedValue(new Error('The end'));
      await expect(clearStrandedDevices(manager)).rejects.toThrow();
      end.mockRestore();

      // Like after a restart, the new manager only knows what is stored.
      await clearStrandedDevices(new PubNubManager(phone.client));
      expect(await registered()).toEqual(
        [event, other, neighbour].flatMap((each) => channelsOf(each)).sort(),
      );
      expect(await getStrandedDevices()).toEqual([]);
      for (const each of others) await deleteEvent(phone.client, environment, each.eventId);
    },
  );

  test('if the event requires a login, the phone gives up its push token until an attendee logs in', async () => {
    await phone.context.eventDatabase.updateDocument('EventMobileSettings', eventId, { loginRequired: true });
    await logOutTooLate();
    await clearStrandedDevices(manager);
    await clearStrandedDevices(manager);
    expect(notifications.giveUpToken).toHaveBeenCalledTimes(1);
    expect(notifications.getToken).not.toHaveBeenCalled();
    expect(await isPushTokenGivenUp()).toBe(true);

    await phone.logIn(next);
    await clearStrandedDevices(manager);
    expect(await registered()).toEqual(channelsOf(event, next.id).sort());
    expect(await getStrandedDevices()).toEqual([]);
  });
});

test('requests for push channels don’t pile up, and the last choice stays', async () => {
  manager.deviceToken = { token: 'phone' };
  const runs = jest.spyOn(manager, 'saveConfig');
  const choices = [false, true, false, true];
  await Promise.all(choices.map((isAllowed) => syncPushChannelsForEvent(manager, eventKey, isAllowed)));
  expect(await control('devices')).toEqual({ phone: channelsOf(event) });
  expect(runs).toHaveBeenCalledTimes(1);
});

describe('no private push channel stays registered if a logout begins', () => {
  afterEach(() => jest.restoreAllMocks());

  test.each<[string, (logOut: () => Promise<void>) => unknown]>([
    [
      'before the registration is stored',
      (logOut) => {
        const saveConfig = manager.saveConfig.bind(manager);
        jest
          .spyOn(manager, 'saveConfig')
          .mockImplementationOnce((config) => logOut().then(() => saveConfig(config)));
      },
    ],
    [
      'before the registration is sent',
      (logOut) => {
        const { create } = PubNubPushClient;
        jest
          .spyOn(PubNubPushClient, 'create')
          .mockImplementationOnce((config) => logOut().then(() => create(config)));
      },
    ],
  ])('%s', async (_, interrupt) => {
    await phone.logIn(ada);
    manager.deviceToken = { token: 'phone' };
    // Requests to revoke the key fail.
    const { fetch } = globalThis;
    jest
      .spyOn(globalThis, 'fetch')
      .mockImplementation(async (input, init) =>
        input instanceof Request && input.method === 'DELETE'
          ? new Response(null, { status: 503 })
          : fetch(input, init),
      );
    let release: Promise<void> | undefined;
    interrupt(async () => {
      await AuthManager.getInstance().endLogin(eventId, environment, () =>
        removeUserData(eventId, ada.id, phone.context.eventDatabase),
      );
      release = enqueueRetiredConfigTeardown();
      // The teardown has to wait for the registration.
      await Promise.race([release, wait(300)]);
    });

    await setupPubNubForEvent(manager, eventKey);
    await release;
    await setupPubNubForEvent(manager, eventKey);
    expect(await control('devices')).toEqual({ phone: channelsOf(event) });
  });
});

test('a logout removes the push channels of the latest token, even if the key has expired', async () => {
  await phone.logIn(ada);
  manager.deviceToken = { token: 'former' };
  await follow();
  await until(() => control('devices'), { former: channelsOf(event, ada.id) });
  const { config } = await manager.updatePubNubManager(eventKey);
  manager.deviceToken = { token: 'latest' };
  await setupPubNubForEvent(manager, eventKey);
  await manager.storePosition(config, channelOf(event), '1');
  stop?.();

  await control('expireKeys', {});
  await updatePubNubOnLogout(phone.client, eventKey, ada.id);
  expect((await control('devices')).latest).toEqual([]);
  expect(await control('grants')).toEqual([]);
});

test.each<[string, () => unknown]>([
  ['valid', () => {}],
  ['expired', () => control('expireKeys', {})],
])(
  'deleting an event with its own push keyset removes its push channels, if its key is %s',
  async (_, age) => {
    manager.deviceToken = { token: 'phone', os: 'ios' };
    await setupPubNubForEvent(manager, await downloadOther());
    expect(await control('devices')).toEqual({ phone: channelsOf(other) });

    await age();
    await deleteEvent(phone.client, environment, other.id);
    await enqueueRetiredConfigTeardown();
    expect(await control('devices')).toEqual({ phone: [] });
    expect(await control('grants')).toEqual([]);
    expect(await getRetiredPubNubConfigs()).toEqual([]);
  },
);

test('after another event is opened, each gets its own announcements, and the first keeps its push channels', async () => {
  const second = await downloadOther();
  const inSecond = async () =>
    (await second.eventDatabase.getDocuments('Announcement')).map(({ title }) => title);
  manager.deviceToken = { token: 'phone' };
  await follow();
  await until(() => control('devices'), { phone: channelsOf(event) });
  stop?.();
  stop = followAnnouncements(manager, second);
  await until(() => control('devices'), { phone: [...channelsOf(event), ...channelsOf(other)] });

  await announce('For the first');
  await control('announce', { eventId: other.id, title: 'For the second' });
  await until(inSecond, ['For the second']);
  expect(await titles()).toEqual(['Welcome']);
  stop();
  await follow();
  await until(titles, ['For the first', 'Welcome']);
  await removeDemoEvent(second.eventDatabase);
});

test('facts are only sent about an attendee’s own announcements: one for a catch-up, and one for a tap', async () => {
  await phone.logIn(ada);
  const { id } = await announce('For Ada', ada.id);
  const message = JSON.stringify({ id: 'invitation', info: {} });
  await control('publish', { channel: channelOf(event, ada.id, '-appt'), message });
  await follow();
  const facts = () => jest.mocked(track).mock.calls;
  await until(async () => facts().length, 1);
  for (const channelName of [channelOf(event), channelOf(event, ada.id)]) {
    publishNotificationClickFact({ ...eventKey, notificationId: id, channelName }, { id: ada.id });
  }

  expect(facts()).toMatchObject([
    [
      {
        id: 'notification_delivered',
        attendeeId: ada.id,
        attendee_type: 'core.freeloader',
        data: { notificationDelivered: [id, 'invitation'] },
      },
      eventId,
    ],
    [{ id: 'notification_clicked', entity_id: id, data: { hasLinkedContent: false } }, eventId],
  ]);
});

test('sending a read receipt is tried four times', async () => {
  await phone.logIn(ada);
  manager.enter(eventKey, {});
  stop = () => manager.unsubscribeChannelsForEvent(eventId);
  await manager.updatePubNubManager(eventKey);
  const receipt = {
    ...eventKey,
    channel: channelOf(event, ada.id, '-pnread'),
    message: { announcementIds: [] },
  };
  phone.sandbox.faults.set('announcements', { status: 500, times: 3 });
  await publishMessageForEvent(manager, receipt);
  phone.sandbox.faults.set('announcements', { status: 500, times: 4 });
  await expect(publishMessageForEvent(manager, receipt)).rejects.toThrow('failed to publish message');
});
