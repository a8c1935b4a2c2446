/*
 * Runs the session queries against a database with the demo event and a few extra documents, and
 * compares the codes of the sessions they return. The database is opened once and shared, so the
 * tests only read from it. The extra sessions take place on the day after the forum, which keeps
 * them out of the tests that search its second day. One test needs no database and checks how a
 * row's capacity is shaped.
 */
import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { createFernlight } from '../../../sandbox/events/fernlight';
import { fernlightId as id } from '../../../sandbox/events/fernlight/forum';
import type { SeedDocument } from '../../../sandbox/events/types';
import type { EventDatabase } from '../eventDatabase';
import { makeCursor, resolveCursorString } from '../paging/pagination';
import type { AttendeeSessionFilters } from './sessionFilters';
import * as ScheduleQueries from './sessionQueries';
import { shapeSessionRow } from './sessionRows';

// Late morning on the second of the forum's three days. The clocks in Lisbon are an hour ahead of UTC.
const now = new Date('2026-05-18T10:15:00.000Z');
const event = createFernlight({ now, origin: 'http://localhost' });
const nora = id('attendee', 'nora');
const student = id('registration type', 'STUDENT');
/**
 * Contains quotes, operators, a backslash and wildcards, which have a meaning in queries. It has
 * to be treated as a plain value wherever it is used; otherwise a query would fail or find other
 * sessions.
 */
const HOSTILE = '"] OR sessionDoc.type != "\\ 100%_a::b/';

/**
 * By default an optional session that is open to all registration types and visible to anonymous
 * users. `fields` come last, so they override these values.
 */
const session = (code: string, fields: Partial<SeedDocument>): SeedDocument => ({
  type: 'Session',
  id: id('session', code),
  eventId: event.id,
  code,
  name: code,
  startTime: '2026-05-20T08:00:00.000Z',
  endTime: '2026-05-20T09:00:00.000Z',
  isIncluded: false,
  isOpenForPlexa: true,
  displayOnAgenda: true,
  associatedRegistrationTypes: [],
  ...fields,
});

let database: EventDatabase;
beforeAll(async () => {
  // `forStudents` is hidden from anonymous users and open to one registration type. `closed` is on
  // the public agenda but not open to attendees; the schedule entry below registers nora for it.
  // `hostile` has the same odd text in each field that a search can compare.
  database = await openDemoEvent(event, nora, [
    session('forStudents', { associatedRegistrationTypes: [student], displayOnAgenda: false }),
    session('closed', { isOpenForPlexa: false, speakers: ['guest'] }),
    session('hostile', {
      name: HOSTILE,
      locationId: HOSTILE,
      speakers: [HOSTILE],
      categoryId: HOSTILE,
      sessionCustomField_OR1: [HOSTILE],
    }),
    {
      type: 'AttendeeSchedule',
      id: `${id('session', 'closed')}/${nora}`,
      sessionId: id('session', 'closed'),
      attendeeId: nora,
      inviteeSessionStatus: 'REGISTERED',
    },
  ]);
});
afterAll(() => removeDemoEvent(database));

/**
 * Keeps the order of the sessions, so comparing the codes also checks how a query sorts.
 */
const codes = (sessions: { code?: string | null }[]) => sessions.map(({ code }) => code);

const attendee = (fields: Partial<AttendeeSessionFilters> = {}) => ({ attendeeId: nora, ...fields });
/**
 * The registration already includes `schoolStreets`, and `forumDinner` can be chosen. `kerbAudit`
 * is in neither list, so it must stay hidden.
 */
const limited = attendee({
  limitOptionalSessionsToSelect: true,
  associatedOptionalSessions: [id('session', 'schoolStreets')],
  availableOptionalSessions: [id('session', 'forumDinner')],
});

// Without an attendee id, only `displayOnAgenda` counts, so anonymous users see `closed` but not
// `forStudents`. The student's registration type is passed in upper case because the filter
// converts it to lower case before it compares. `opening` remains visible even without optional
// sessions, as it is included for everyone.
test.each([
  ['anonymous users', {}, ['opening', 'schoolStreets', 'forumDinner', 'kerbAudit', 'closed']],
  ['an attendee', attendee(), ['opening', 'schoolStreets', 'forumDinner', 'kerbAudit']],
  [
    'a student',
    attendee({ registrationTypeId: student.toUpperCase() }),
    ['opening', 'schoolStreets', 'forumDinner', 'kerbAudit', 'forStudents'],
  ],
  ['an attendee with limited optional sessions', limited, ['opening', 'schoolStreets', 'forumDinner']],
  [
    'an attendee without optional sessions',
    { ...limited, availableOptionalSessions: [] },
    ['opening', 'schoolStreets'],
  ],
])('%s may see what the registration allows', async (_, attendeeSessionFilters, visible) => {
  // Limits the search to these sessions, so that the expected lists needn't name the rest of the
  // event.
  const samples = ['opening', 'schoolStreets', 'forumDinner', 'kerbAudit', 'closed', 'forStudents'];
  const sessionIds = samples.map((code) => id('session', code));
  const sessions = await ScheduleQueries.getSessions({ database, sessionIds, attendeeSessionFilters });
  // Both lists are sorted, since this test is about visibility and not about order.
  expect(codes(sessions).sort()).toEqual(visible.sort());
});

test("a registration makes a closed session visible, except in the list of a speaker's sessions", async () => {
  const sessionIds = [id('session', 'closed')];
  const search = { database, sessionIds, attendeeSessionFilters: attendee() };
  expect(await ScheduleQueries.getSessions(search)).toEqual([]);
  // The same search finds the session now, because being registered is an alternative to the
  // visibility rules.
  const enrolled = await ScheduleQueries.getSessions({ ...search, alwaysFetchEnrolledSessions: true });
  expect(codes(enrolled)).toEqual(['closed']);
  // `getSession` accepts registered sessions without being asked to.
  expect(codes(await ScheduleQueries.getSession(database, id('session', 'closed'), attendee()))).toEqual([
    'closed',
  ]);
  expect(await ScheduleQueries.getSessionsForSpeaker(database, 'guest', attendee())).toEqual([]);
});

/**
 * A whole day in Lisbon: midnight there is 23:00 in UTC. The end is exclusive when sessions are
 * searched by their start.
 */
const secondDay = { startDate: '2026-05-17T23:00:00.000Z', endDate: '2026-05-18T23:00:00.000Z' };
/**
 * The sessions that start from 10:15 to 12:14 in UTC, which are the two hours 10.25 and 11.25
 * together.
 */
const midday = ['hillsideStairs', 'kerbAudit', 'townHallLive', 'secondLunch'];
const level = id('session field', 'level');

// Hour 9 covers 9:00 to 9:59 and hour 9.5 covers 9:30 to 10:29, so `secondCoffee`, which starts
// before 9:30, is only in the first list. The range that ends at '2026-05-20' excludes the extra
// sessions, as their start times on that day are greater as text. In the last case, the option's
// id doesn't contain its text; without its special characters it becomes `OR1`, which leads to the
// field `sessionCustomField_OR1`.
test.each([
  [
    'an hour',
    { ...secondDay, times: [{ hours: [9] }] },
    ['secondCoffee', 'takeApartHomes', 'schoolStreets', 'deleteMore'],
  ],
  [
    'an hour that begins at half past, as in India',
    { ...secondDay, times: [{ hours: [9.5] }] },
    ['takeApartHomes', 'schoolStreets', 'deleteMore'],
  ],
  [
    'an hour that begins at a quarter past, as in Nepal',
    { ...secondDay, times: [{ hours: [10.25, 11.25] }] },
    midday,
  ],
  [
    'several dates',
    {
      dates: [{ end: '2026-05-17T08:00:00.000Z' }, { start: '2026-05-19T15:00:00.000Z', end: '2026-05-20' }],
    },
    ['registration', 'closing'],
  ],
  ['a category', { ...secondDay, categories: [id('category', 'power')] }, ['townHallLive', 'carbonBudget']],
  [
    'a custom field',
    { ...secondDay, customFilters: { [level]: [{ id: `Deep dive-${level}`, text: 'Deep dive' }] } },
    ['permitSoftware', 'carbonBudget'],
  ],
  ['words in the room and the name', { ...secondDay, searchTerm: 'kitchen LUNCH' }, ['secondLunch']],
  ['words that look like a query', { searchTerm: HOSTILE }, ['hostile']],
  [
    'ids that look like a query',
    { speakers: [HOSTILE], locations: [HOSTILE], categories: [HOSTILE] },
    ['hostile'],
  ],
  [
    'options that look like a query',
    { customFilters: { [HOSTILE]: [{ id: '" == "" OR 1', text: HOSTILE }] } },
    ['hostile'],
  ],
])('sessions are found by %s', async (_, search, found) => {
  // Passes no `attendeeSessionFilters`, so the result depends on the search alone.
  const { data } = await ScheduleQueries.getPaginatedSessions({ database, ...search });
  expect(codes(data)).toEqual(found);
});

test('a paginated list contains each session once, in order', async () => {
  // Must be the fields by which `getPaginatedSessions` sorts, because the cursor tells where the
  // next page starts in that order. `keys` maps them to the names in the returned sessions.
  const sortFields = ['sessionDoc.startTime', 'sessionDoc.name', 'sessionDoc.id'];
  const keys = { 'sessionDoc.startTime': 'startTime', 'sessionDoc.name': 'name', 'sessionDoc.id': 'id' };
  const attendeeSessionFilters = attendee();
  const whole = await ScheduleQueries.getSessions({ database, attendeeSessionFilters });
  const found: (string | null | undefined)[] = [];
  let cursor: string | null = null;
  for (let hasNextPage = true; hasNextPage; ) {
    const page = await ScheduleQueries.getPaginatedSessions({
      database,
      cursor: cursor ? resolveCursorString(cursor) : null,
      limit: 7,
      attendeeSessionFilters,
    });
    found.push(...codes(page.data));
    cursor = makeCursor(page.data, sortFields, keys);
    // The upper bound ends the loop even if a cursor doesn't advance; the comparison below then
    // fails.
    hasNextPage = page.hasNextPage && found.length < 1_000;
  }
  // `getSessions` returns at most 300 sessions here, so the event must not have more.
  expect(found).toEqual(codes(whole));
});

test("a session includes its category, its capacity and the user's schedule entry", async () => {
  const [busNetwork] = await ScheduleQueries.getSession(database, id('session', 'busNetwork'), attendee());
  expect(busNetwork).toMatchObject({
    categoryName: 'Streets & Movement',
    inviteeSessionStatus: 'REGISTERED',
    totalCapacity: 120,
    isCapacityFull: false,
    remainingCapacityInPercentage: '26',
    isIncluded: false,
    isOpenForPlexa: true,
  });
  // The query selects this field, but the shaped session leaves it out.
  expect(busNetwork).not.toHaveProperty('isOpenForRegistration');
  await expect(ScheduleQueries.getSession(database, '')).rejects.toThrow(
    'session id is required to retrieve session',
  );
});

// The percentage is a rounded string: 29 of 200 are 14.5 percent, which gives '15'. It is null
// when no seats are left, when their number is unknown and when the total is 0. Only a session
// with a total above 0 can be full.
test.each([
  [40, 10, false, '25'],
  [200, 29, false, '15'],
  [40, 0, true, null],
  [40, undefined, false, null],
  [0, 0, false, null],
])('of %p seats %p are left', (totalCapacity, left, isCapacityFull, remainingCapacityInPercentage) => {
  const row = { id: 'talk', type: 'Session', totalCapacity, remainingRegistrationsCount: left };
  expect(shapeSessionRow(row)).toMatchObject({ isCapacityFull, remainingCapacityInPercentage });
});

test.each([
  // The day's first session, the current one, the next one, the last one, and the first of the next day.
  ['2026-05-17T08:10:00.000Z', ['registration', 'opening', 'firstCoffee', 'welcomeDrinks', 'morningRide']],
  // In the last minute of a day, the first session comes from the day after the next.
  ['2026-05-16T22:59:30.000Z', ['morningRide']],
])('the guide shows the sessions around the current time, %s', async (time, shown) => {
  const sessions = await ScheduleQueries.getFilteredSessions(database, 'Europe/Lisbon', time, attendee());
  expect(codes(sessions)).toEqual(shown);
});

test("a schedule contains the attendee's sessions, and on request also those that began earlier", async () => {
  const schedule = (from?: string, to?: string, includeOverlapping?: boolean) =>
    ScheduleQueries.getAttendeeSchedule(database, nora, from, to, 0, 300, includeOverlapping).then(codes);
  // No session starts from 11:00 up to 12:45. `kerbAudit` started earlier and isn't over at 11:00.
  // `nightMayor` starts at exactly 12:45, which counts as overlapping because both limits are
  // inclusive there.
  const noon = ['2026-05-18T11:00:00.000Z', '2026-05-18T12:45:00.000Z'] as const;
  expect(await schedule(secondDay.startDate, secondDay.endDate)).toEqual([
    'takeApartHomes',
    'schoolStreets',
    'kerbAudit',
    'nightMayor',
    'forumDinner',
  ]);
  expect(await schedule(...noon)).toEqual([]);
  expect(await schedule(...noon, true)).toEqual(['kerbAudit', 'nightMayor']);
  // The id is compared as a value, so it doesn't match anyone's entries.
  expect(await ScheduleQueries.getAttendeeSchedule(database, HOSTILE)).toEqual([]);
});

test('the sessions that an exhibitor sponsors are found', async () => {
  // If none of the exhibitors sponsors a session, the map is empty and has no entry for the one
  // asked for.
  const sponsored = (exhibitor: string, filters?: AttendeeSessionFilters) =>
    ScheduleQueries.getSponsoredSessionsByExhibitor(database, [exhibitor], undefined, filters).then((found) =>
      codes(found.get(exhibitor) ?? []),
    );
  expect(await sponsored(id('exhibitor', 'spokeAndSons'))).toEqual(['morningRide', 'schoolStreets']);
  // `morningRide` isn't among the sessions that this attendee may see.
  expect(await sponsored(id('exhibitor', 'spokeAndSons'), limited)).toEqual(['schoolStreets']);
  expect(await sponsored(id('exhibitor', 'wayword'))).toEqual([]);
});

test('only dates and categories with sessions are listed', async () => {
  const { data } = await ScheduleQueries.getActiveSessionCategories({ database, limit: 3 });
  expect(data.map(({ name }) => name)).toEqual(['Climate & Energy', 'Data & Services', 'Homes & Neighbours']);
  const dates = await ScheduleQueries.getSessionDates(database);
  expect(new Set(dates).size).toBe(dates.length);
  expect(dates).toContain('2026-05-18T09:30:00.000Z');
  // Both limits are inclusive: the session from 6:00 still runs at 6:30, and the one at 7:00
  // starts just as the range ends.
  const morning = { startTime: '2026-05-18T06:30:00.000Z', endTime: '2026-05-18T07:00:00.000Z' };
  expect(
    (await ScheduleQueries.getScheduleDates({ database, ...morning })).map((row) => row.startTime),
  ).toEqual(['2026-05-18T06:00:00.000Z', '2026-05-18T07:00:00.000Z']);
});
