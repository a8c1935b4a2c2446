import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { createFernlight } from '../../sandbox/events/fernlight';
import { fernlightId as id } from '../../sandbox/events/fernlight/forum';
import { registrationPaths } from '../../sandbox/events/fernlight/registration';
import { createWattentage } from '../../sandbox/events/wattentage';
import type { EventDatabase } from './eventDatabase';
import { makeCursor, resolveCursorString } from './paging/pagination';
import {
  AnnouncementQueries,
  AppointmentQueries,
  AppUpdateQueries,
  AttendeeQueries,
  CategoryQueries,
  EventRecordQueries,
  FloorPlanQueries,
  LocationQueries,
  RegistrationPathQueries,
  SpeakerQueries,
  SponsorshipLevelQueries,
  TranslationQueries,
  WeblinkQueries,
} from './queries';
import { systemDatabase } from './systemDatabase';

const context = { now: new Date('2026-05-18T10:15:00.000Z'), origin: 'http://localhost' };
const nora = id('attendee', 'nora');
const HOSTILE = '"] OR type != "\\ 100%_a::b/';

const names = (documents: object[]) =>
  documents.map((document) => ('name' in document ? document.name : undefined));

describe('the content of an event', () => {
  let database: EventDatabase;
  beforeAll(async () => {
    database = await openDemoEvent(createFernlight(context), nora, [
      { type: 'Category', id: HOSTILE, name: HOSTILE },
      { type: 'Location', id: 'cellar', name: '', code: 'C' },
      { type: 'Speaker', id: 'minjun', lastName: '김', firstName: '민준' },
      { type: 'InteractiveFloorPlan', id: 'sketch', name: 'Sketch', isVisible: true },
      { type: 'InteractiveFloorPlan', id: 'nameless', isVisible: true, floorPlanOrder: 9 },
      ...['first', 'second', 'third'].map((name, index) => ({
        type: 'Announcement',
        id: name,
        name,
        channelName: index ? 'forum' : HOSTILE,
        publishedAt: `2026-05-18T0${index}:00:00.000Z`,
      })),
    ]);
  });
  afterAll(() => removeDemoEvent(database));

  const announcements = (channels: string[], notificationIds?: string[]) =>
    AnnouncementQueries.getAnnouncementsForEvent({ database, channels, notificationIds });
  const floorPlans = (limit: number, sortBy?: string[]) =>
    FloorPlanQueries.getFloorPlans({ database, limit, sortBy, isVisible: true });
  const appointments = (filters: AppointmentQueries.AppointmentFilters) =>
    AppointmentQueries.getFilteredAttendeeAppointments({
      database,
      limit: 100,
      attendeeId: nora,
      ...filters,
    });

  test.each([
    [
      'categories that contain a term',
      () => CategoryQueries.querySessionCategories(database, 'RE'),
      ['Streets & Movement'],
    ],
    [
      'a category that looks like a query',
      () => CategoryQueries.querySessionCategories(database, '"] OR'),
      [HOSTILE],
    ],
    ['a category with a wildcard', () => CategoryQueries.querySessionCategories(database, '%_'), [HOSTILE]],
    ['announcements, the latest first', () => announcements([]), ['third', 'second', 'first']],
    ['announcements of a channel', () => announcements([HOSTILE, 'other']), ['first']],
    ['given announcements', () => announcements(['forum'], ['first', 'third']), ['third']],
    [
      'floor plans by order, then those without',
      () => floorPlans(5, ['floorPlanOrder']),
      ['Ground floor', 'Upper floor', 'Market Hall: exhibitors', undefined, 'Sketch'],
    ],
    [
      'floor plans by name',
      () => floorPlans(9),
      ['Ground floor', 'Market Hall: exhibitors', 'Sketch', 'Upper floor'],
    ],
    [
      'appointments that wait for an answer',
      () => appointments({ attendeeAppointmentStatusList: ['pending', HOSTILE], isRequester: false }),
      ['Kerbstones by post?', 'Sketching a school gate together'],
    ],
    [
      'appointments that reach into a time',
      () => appointments({ startTime: '2026-05-18T15:00:00.000Z', endTime: '2026-05-18T16:15:00.000Z' }),
      ['Night buses meet night ferries', 'Call home'],
    ],
    [
      'appointments by word and kind',
      () => appointments({ searchTerm: 'stand 12', appointmentTypes: ['APPOINTMENT'] }),
      ['Kerbstones by post?'],
    ],
    [
      'the links of an exhibitor',
      () => WeblinkQueries.getWeblinksByEntityId(database, id('exhibitor', 'fibra')),
      ['Offers for the forum'],
    ],
  ])('finds %s', async (_, read, found) => {
    expect(names(await read())).toEqual(found);
  });

  test("speakers keep the organiser's order from page to page", async () => {
    const found: { id?: string; order?: unknown }[] = [];
    let cursor: string | null = null;
    for (let hasNextPage = true; hasNextPage; ) {
      const position = cursor ? resolveCursorString(cursor) : null;
      const page = await SpeakerQueries.getSpeakers(database, ['order'], 0, 7, false, null, position);
      found.push(...page.data);
      cursor = makeCursor(page.data, ['order', 'id']);
      hasNextPage = page.hasNextPage && found.length < 1_000;
    }
    const speakers = await database.getDocuments('Speaker');
    expect(new Set(found.map((speaker) => speaker.id)).size).toBe(speakers.length);
    const orders = found.map(({ order }) => Number(order));
    expect(orders).toEqual([...orders].sort((one, other) => one - other));
  });

  test('speakers are found by words and by id', async () => {
    const found = await SpeakerQueries.getSpeakers(database, undefined, 0, 10, true, 'okonjo AMARA');
    expect(found.data.map((speaker) => speaker.id)).toEqual([id('speaker', 'amaraOkonjo')]);
    const korean = await SpeakerQueries.getSpeakers(database, undefined, 0, 10, false, '김민준');
    expect(korean.data.map((speaker) => speaker.id)).toEqual(['minjun']);
    const ids = [id('speaker', 'tomasLindqvist'), HOSTILE, id('speaker', 'amaraOkonjo')];
    const speakers = await SpeakerQueries.getSpeakersById(database, ids);
    expect(speakers.map(({ firstName }) => firstName)).toEqual(['Amara', 'Tomas']);
  });

  test('pages of short lists start at the row that the cursor gives', async () => {
    const first = await SponsorshipLevelQueries.getSponsorshipLevels({ database, limit: 2 });
    expect(names(first.data)).toEqual(['Canopy Partner', 'Branch Partner']);
    expect(first.hasNextPage).toBe(true);
    const second = await SponsorshipLevelQueries.getSponsorshipLevels({ database, limit: 2, cursor: '2' });
    expect(second).toMatchObject({ data: [{ name: 'Leaf Partner' }], hasNextPage: false });
  });

  test('locations can be limited to certain ids, and to those with sessions', async () => {
    const locationIds = ['cellar', id('location', 'quietRoom'), id('location', 'workshop')];
    const given = await LocationQueries.getLocations({ database, locationIds });
    expect(names(given.data)).toEqual(['Quiet Room', 'Workshop Loft', '']);
    const inUse = await LocationQueries.getLocations({ database, locationIds, hasSessions: true });
    expect(names(inUse.data)).toEqual(['Workshop Loft']);
  });

  test('a registration path is found by its id in upper case', async () => {
    const { id: pathId, name } = registrationPaths.online;
    const path = await RegistrationPathQueries.getRegistrationPath(database, pathId.toUpperCase());
    expect(path?.name).toBe(name);
    expect(await RegistrationPathQueries.getRegistrationPath(database, null)).toBeUndefined();
  });

  test('a purge deletes private documents from the phone, even if the event was never replicated', async () => {
    const count = async (type: string) => (await database.getDocuments(type)).length;
    await database.saveDocument('AttendeeLocal', nora, { id: nora });
    await AttendeeQueries.purgeAttendeeChannelDocuments(database, nora);
    expect([await count('AttendeeLocal'), await count('AttendeeSchedule')]).toEqual([0, 0]);
    expect(await count('HotelRequestDetails')).toBe(1);

    const channel = `production::attendee::${nora}`;
    await database.saveDocument('HotelRequestDetails', 'mine', { channels: [{ channel }] });
    await database.saveDocument('EventReplicationConfig', database.eventId, {
      channels: { private: [channel] },
    });
    await AttendeeQueries.purgeAttendeeChannelDocuments(database, nora);
    expect(await database.getDocument('HotelRequestDetails', 'mine')).toBeUndefined();
    expect(await count('Session')).toBeGreaterThan(0);
  });
});

describe('translations', () => {
  const event = createWattentage(context);
  let database: EventDatabase;
  beforeAll(async () => {
    database = await openDemoEvent(event);
  });
  afterAll(() => removeDemoEvent(database));

  test('exist only for languages other than the default one', async () => {
    const { getEventTranslations, getCustomObjectTranslation, getAccountTranslations } = TranslationQueries;
    expect(await getEventTranslations(database, event.id, 'en-US')).toMatchObject({
      [event.id]: { title: 'Mudflat Days' },
    });
    expect(await getEventTranslations(database, event.id, 'de-DE')).toEqual({ data: null });
    expect(await getEventTranslations(database, event.id, 'fr-FR')).toEqual({});

    const objects = await getCustomObjectTranslation(database, event.id, 1033, 'en-US');
    expect(Object.values(objects)).toContainEqual({ _section_name__resx: 'Good to know' });
    expect(await getCustomObjectTranslation(database, event.id, null, 'en-US')).toEqual({ data: null });

    const [account] = await database.getDocuments('Account');
    const categories = await getAccountTranslations(database, account?.id ?? '', 'en-US');
    expect(Object.values(categories)).toContainEqual({ name: 'Outdoors' });
    expect(await getAccountTranslations(database, HOSTILE, 'en-US')).toEqual({});
  });

  test('include the texts that the organiser has changed, by locale id', async () => {
    const overrides = await TranslationQueries.getlanguageOverrides(database, 1033);
    expect(overrides.map(({ text }) => text)).toEqual(['Our people']);
    expect(await TranslationQueries.getlanguageOverrides(database)).toHaveLength(2);
  });
});

describe('the system database', () => {
  beforeAll(() => systemDatabase.open());

  test('keeps the latest update information for each version of the app', async () => {
    const version = { bundleId: 'app', platform: 'iOS', version: '1.0' };
    const info = { ...version, updateType: 'SUGGEST_UPDATE', storeUrl: 'https://store.example' };
    await AppUpdateQueries.saveAppUpdateInfo(systemDatabase, { ...info, dismissed: true });
    await AppUpdateQueries.saveAppUpdateInfo(systemDatabase, info);
    expect(await AppUpdateQueries.getAppUpdateInfo(systemDatabase, version)).toEqual({
      type: 'UpdateType',
      ...info,
      dismissed: false,
    });
    const other = { ...version, version: HOSTILE };
    expect(await AppUpdateQueries.getAppUpdateInfo(systemDatabase, other)).toBeUndefined();
    await expect(
      AppUpdateQueries.getAppUpdateInfo(systemDatabase, { ...version, platform: '' }),
    ).rejects.toThrow('bundleID, platform, and version are required to retrieve update type');
  });

  test('distinguishes the records of one event in two environments', async () => {
    for (const environment of ['production', 'production-eu']) {
      const record = { id: 'E1', title: environment };
      await systemDatabase.saveEventTaggedDocument('E1', 'E1', 'EventRecord', record, environment);
    }
    const record = await EventRecordQueries.getEventRecord(systemDatabase, 'production-eu', 'E1');
    expect(record?.title).toBe('production-eu');
  });
});
