/*
 * Tests the exhibitor queries against a demo event: search and filters, featured exhibitors,
 * sponsors of a session, single exhibitors, category previews and paging. The event is stored once
 * before the tests, with one extra exhibitor whose id and name are full of special characters.
 * Tests share this database, so the changes that the category test makes remain for those after
 * it.
 */
import { openDemoEvent, removeDemoEvent } from '@/testing/testDatabase';
import { createFernlight } from '../../../sandbox/events/fernlight';
import { fernlightId as id } from '../../../sandbox/events/fernlight/forum';
import type { EventDatabase } from '../eventDatabase';
import * as ExhibitorQueries from './exhibitorQueries';

const event = createFernlight({ now: new Date('2026-05-18T10:15:00.000Z'), origin: 'http://localhost' });
/**
 * Combines quotes, a bracket, a backslash, the wildcards % and _, and the separators "::" and "/".
 * It serves as id, name, search text, sponsorship level and answer, and must be treated as plain
 * text in each place.
 */
const HOSTILE = '"] OR Exhibitor.type != "\\ 100%_a::b/';

let database: EventDatabase;
beforeAll(async () => {
  database = await openDemoEvent(event, undefined, [
    { type: 'Exhibitor', id: HOSTILE, name: `Ångström ${HOSTILE}`, sponsorOnlyExhibitor: true },
  ]);
});
afterAll(() => removeDemoEvent(database));

const names = (exhibitors: { name?: string | null }[]) => exhibitors.map(({ name }) => name);

const offers = id('exhibitor question', 'offers');
const sparePartsOrTraining = [id('exhibitor choice', 'Spare parts'), id('exhibitor choice', 'Training')];
const ids = (...keys: string[]) => keys.map((key) => id('exhibitor', key));

// The columns are title, search term, filters, restrictTo and the expected names in order. An
// empty restrictTo sets no limit. In the last row, the filter allows upwards and fibra and
// restrictTo allows upwards and wayword, so just Upwards, which is in both, is found.
test.each([
  ['words of the name', 'spoke SONS', {}, [], ['Spoke & Sons']],
  ['words that look like a query', HOSTILE, {}, [], [`Ångström ${HOSTILE}`]],
  ['no sponsors-only flag', 'ångström', { sponsorOnlyExhibitor: false }, [], []],
  [
    'a virtual booth',
    '',
    { hasVirtualBooth: true },
    [],
    ['Civic Toolshed', 'Fibra Structures', 'Spoke & Sons'],
  ],
  [
    'a sponsorship level',
    null,
    { sponsorshipLevels: [id('sponsorship level', 'branch'), HOSTILE] },
    [],
    ['Shadeworks', 'Skerry Line', 'Warm Rooms Alliance'],
  ],
  [
    'an answer, among the given ones',
    null,
    { customFields: { [offers]: sparePartsOrTraining } },
    ids('upwards', 'woolworks', 'softStop'),
    ['Hillside Woolworks', 'Softstop'],
  ],
  ['an answer that nobody gave', null, { customFields: { [offers]: [HOSTILE] } }, [], []],
  ['the given ids', null, { exhibitorIds: ids('upwards', 'fibra') }, ids('upwards', 'wayword'), ['Upwards']],
])('exhibitors are found by %s', async (_, searchTerm, filters, restrictTo, found) => {
  const sortBy = ['name'];
  const exhibitors = await ExhibitorQueries.getExhibitors(
    database,
    searchTerm,
    sortBy,
    0,
    100,
    filters,
    restrictTo,
  );
  expect(names(exhibitors)).toEqual(found);
});

test('featured exhibitors are sorted by sponsorship level, and their pages neither overlap nor leave gaps', async () => {
  const featured = await ExhibitorQueries.getFeaturedExhibitors(database);
  expect(names(featured)).toEqual([
    'Civic Toolshed',
    'Fibra Structures',
    'Spoke & Sons',
    'Shadeworks',
    'Skerry Line',
    'Open Kerb',
    'Repair Commons',
  ]);
  // Offset and limit cover the seven exhibitors as 4, 2 and the 1 that is left. Shadeworks and
  // Skerry Line share a level and fall on either side of the first border, so exhibitors of equal
  // level need the same order in each query.
  const pages = [
    await ExhibitorQueries.getFeaturedExhibitors(database, 0, 4),
    await ExhibitorQueries.getFeaturedExhibitors(database, 4, 2),
    await ExhibitorQueries.getFeaturedExhibitors(database, 6, 4),
  ];
  expect(pages.flat()).toEqual(featured);
});

test('the exhibitors that sponsor a session are found', async () => {
  const sponsors = (session: string) =>
    ExhibitorQueries.getSponsoringExhibitorsForSession(database, id('session', session)).then(names);
  expect(await sponsors('schoolStreets')).toEqual(['Spoke & Sons']);
  // A session without sponsors gives an empty list, not undefined or an error.
  expect(await sponsors('opening')).toEqual([]);
});

test('an exhibitor comes with the name of its sponsorship level', async () => {
  expect(await ExhibitorQueries.getExhibitor(database, id('exhibitor', 'spokeAndSons'))).toMatchObject({
    name: 'Spoke & Sons',
    sponsorshipLevelName: 'Canopy Partner',
    sponsorshipLevelRank: 1,
  });
  // An unknown id is a normal result, undefined, while an empty id is an error of the caller.
  expect(await ExhibitorQueries.getExhibitor(database, 'unknown')).toBeUndefined();
  await expect(ExhibitorQueries.getExhibitor(database, '')).rejects.toThrow(
    'Exhibitor id is required to retrieve exhibitor',
  );
});

test('the preview of a category keeps the order of its exhibitors', async () => {
  // 'gone', 7 and null match no exhibitor and must drop out without disturbing the order of the
  // rest. An update, not a save, keeps the category's other fields, such as its name.
  await database.updateDocument('ExhibitorCategory', id('exhibitor category', 'growing'), {
    previewExhibitors: [...ids('undertow', 'canopyOffice'), 'gone', 7, null, ...ids('beesInResidence')],
  });
  await database.updateDocument('ExhibitorCategory', id('exhibitor category', 'serving'), {
    previewExhibitors: null,
  });
  const categories = await ExhibitorQueries.getExhibitorCategories(database);
  expect(names(categories)).toEqual([
    'Getting around',
    'Building and repairing',
    'Water, shade and green',
    'Tools for town halls',
  ]);
  expect(names(categories[2]?.previewExhibitorsDetails ?? [])).toEqual([
    'Undertow Energy',
    'Canopy Office',
    'Bees in Residence',
  ]);
  // A preview list of null must still give an empty array.
  expect(categories[3]?.previewExhibitorsDetails).toEqual([]);
});

// Each row is spread into arguments, so the list of sort fields needs an array of its own around
// it.
test.each([[['name']], [['location', 'name']], [['sponsorshipLevelName', 'name']]])(
  'pages sorted by %s hold each exhibitor once',
  async (sortBy) => {
    const request = { filters: {}, restrictTo: [], sortBy, limit: 4 };
    let page = await ExhibitorQueries.getExhibitorPage(database, request);
    const paged = [...page.data];
    while (page.hasNextPage) {
      // The cursor continues from the page before. Sorting, filters and limit stay the same, since
      // the cursor refers to a place in that order.
      page = await ExhibitorQueries.getExhibitorPage(database, { ...request, cursor: page.nextCursor });
      paged.push(...page.data);
    }
    const all = await ExhibitorQueries.getExhibitors(database, null, sortBy);
    // Tells whether the exhibitor lacks a value for the first sort field, as with one that has no
    // location.
    const isLast = (exhibitor: (typeof all)[number]) => !exhibitor[sortBy[0] ?? ''];
    // Pages put exhibitors without that value at the end, so the full list is rearranged the same
    // way before comparing. filter keeps the order within both parts, and a repeated or skipped
    // exhibitor would make the lists differ.
    expect(names(paged)).toEqual(names([...all.filter((one) => !isLast(one)), ...all.filter(isLast)]));
  },
);
