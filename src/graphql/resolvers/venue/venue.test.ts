import { PX_CUSTOM_OBJECTS } from '@/localization/translationsOverrides/resourceKeys';
import { localGql, type ResultOf, type VariablesOf } from '@/services/gql';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { watchQueryResults } from '@/testing/watchQueryResults';
import { createFernlight } from '../../../../sandbox/events/fernlight';
import { fernlightId as id } from '../../../../sandbox/events/fernlight/forum';
import { startCacheMonitors } from '../../cache/cacheMonitors';
import { FLOOR_PLAN_QUERY, GET_EVENT_FLOOR_PLANS } from '../../operations/floorPlans';
import { entityCacheMonitors } from '..';

const forum = createFernlight({ now: new Date('2026-05-18T10:15:00.000Z'), origin: 'http://localhost' });
const { id: eventId } = forum;
const ground = id('floor plan', 'ground');

const NAMES = ['Zebra', 'apple', 'Apple', '', null, undefined, 'snake_case', 'a::b:', 'Say "hi"', 'Émile'];
const many = (type: string, length: number) =>
  Array.from({ length }, (_, index) => ({ type, id: `${type}-${index}`, name: NAMES[index % NAMES.length] }));
const rooms = many('Location', 5000);
const stands = many('Exhibitor', 300);

const mark = (type: string, { id: placeId, name }: { id: string; name?: string | null }) => ({
  id: `marker of ${placeId}`,
  location: { id: placeId, name, type },
});

const hall = {
  type: 'InteractiveFloorPlan',
  id: 'hall',
  name: 'Hall',
  isVisible: false,
  markers: [
    ...stands.map((stand) => mark('EXHIBITOR', stand)),
    ...many('Place', 20).map((place) => mark('OTHER', place)),
    { id: 'nowhere' },
  ],
};

let phone: TestPhone;

beforeAll(async () => {
  const translated = stands
    .filter((_, at) => at % 3)
    .map((one, at) => [`exhibitor_${one.id}_name__resx`, `${at}`]);
  const documents = [
    ...forum.documents.filter(({ type }) => type !== 'EventLocale'),
    ...rooms,
    ...stands,
    hall,
    { type: 'EventLocale', id: 'en', cultureCode: 'en-US', isDefault: true },
    { type: 'EventLocale', id: 'de', cultureCode: 'de-DE' },
    { type: 'SelectedLocale', id: eventId, cultureCode: 'de-DE' },
    { type: 'ExhibitorTranslation', id: `${eventId}/de-DE`, ...Object.fromEntries(translated) },
    {
      type: 'PlexaCustomObjects',
      id: `${eventId}/1031`,
      [ground]: { [PX_CUSTOM_OBJECTS.interactiveFloorPlanName]: 'Erdgeschoss' },
    },
  ];
  phone = await openOnTestPhone({ ...forum, documents });
}, 60_000);

afterAll(() => phone.switchOff());

describe('floor plans', () => {
  const spoke = id('exhibitor', 'spokeAndSons');

  test.each([
    ['only one, without a limit', {}, ['Erdgeschoss']],
    [
      'all visible ones',
      { limit: 50, isVisible: true },
      ['Erdgeschoss', 'Upper floor', 'Market Hall: exhibitors'],
    ],
    [
      'those with a given type of marker',
      { limit: 50, markerFilters: { locationTypes: ['EXHIBITOR'] } },
      ['Market Hall: exhibitors', 'Hall'],
    ],
    [
      'those with a given location',
      { limit: 50, markerFilters: { locationIds: [spoke] } },
      ['Market Hall: exhibitors'],
    ],
    [
      'none, if no single marker passes all filters',
      { limit: 50, markerFilters: { locationIds: [id('place', 'badges')], locationTypes: ['SESSION'] } },
      [],
    ],
  ])('are listed: %s', async (_, floorPlanFilters, names) => {
    const variables = {
      eventId,
      floorPlanFilters,
      sortBy: ['floorPlanOrder', 'createdDate'],
      locale: 'de-DE',
    };
    const { event } = await phone.execute(GET_EVENT_FLOOR_PLANS, variables);
    expect(event?.floorPlans.map(({ name }) => name)).toEqual(names);
  });

  test('need no image, and leave out markers without a location', async () => {
    const { event } = await phone.execute(FLOOR_PLAN_QUERY, { eventId, id: 'hall' });
    expect(event?.floorPlan?.image).toBeNull();
    expect(event?.floorPlan?.markers).toHaveLength(320);
  });

  test('update when their document changes, and keep the selected language', async () => {
    const stop = startCacheMonitors(entityCacheMonitors, phone.client, phone.context);
    const { answers, until } = watchQueryResults(phone.client, FLOOR_PLAN_QUERY, {
      eventId,
      id: ground,
      locale: 'de-DE',
    });
    await until(Boolean);
    expect(answers.at(-1)?.event?.floorPlan?.markers.at(-1)).toMatchObject({
      location: { name: 'First aid', type: 'OTHER' },
      coordinates: { x: 320, y: -948 },
    });
    await phone.context.eventDatabase.updateDocument('InteractiveFloorPlan', ground, { isFeatured: false });
    await until(({ event }) => event?.floorPlan?.isFeatured === false);
    expect(answers.at(-1)?.event?.floorPlan?.name).toBe('Erdgeschoss');
    await stop();
  });
});

describe("the list of a floor plan's locations", () => {
  const GET_ENTITIES = localGql(`
    query getEntities($eventId: ID!, $id: ID!, $filters: LocationEntityFilters, $pageSize: Int, $cursor: String) {
      event(eventId: $eventId) @client {
        floorPlan(id: $id) @client {
          paginatedLocationEntities(id: $id, locale: "de-DE", filters: $filters, pageSize: $pageSize, cursor: $cursor) @client {
            id
            locationEntities { entityId markerId name locationName type }
            pageInfo { cursor hasNextPage }
          }
        }
      }
    }
  `);
  type Search = Omit<VariablesOf<typeof GET_ENTITIES>, 'eventId'>;

  async function getPage(search: Search) {
    const { event } = await phone.execute(GET_ENTITIES, { eventId, ...search });
    if (!event?.floorPlan) throw new Error('No such plan');
    return event.floorPlan.paginatedLocationEntities;
  }

  async function getAll(search: Search): Promise<Awaited<ReturnType<typeof getPage>>['locationEntities']> {
    const { locationEntities, pageInfo } = await getPage(search);
    if (!pageInfo.hasNextPage) return locationEntities;
    return [...locationEntities, ...(await getAll({ ...search, cursor: pageInfo.cursor }))];
  }

  test.each([
    ['sessions that share rooms', { id: ground }, 'SESSION'],
    ['translated, equal and missing names', { id: 'hall' }, 'EXHIBITOR'],
    [
      'exhibitors without a location',
      { id: 'hall', filters: { sortBy: ['locationName', 'name'] } },
      'EXHIBITOR',
    ],
  ] satisfies [string, Search, string][])(
    'has the same order in small pages as in a large one: %s',
    async (_, search, type) => {
      const whole = await getAll({ ...search, pageSize: 1000 });
      expect(whole.filter((entity) => entity.type === type && entity.markerId).length).toBeGreaterThan(17);
      expect(await getAll({ ...search, pageSize: 17 })).toEqual(whole);
    },
    30_000,
  );

  test('is sorted by the rules of the language, and searched by the beginning of names', async () => {
    const names = async (searchTerm: string) =>
      (await getAll({ id: 'hall', filters: { searchTerm, markerTypes: ['OTHER'] } })).map(({ name }) => name);
    expect([...new Set(await names(''))]).toEqual([
      'a::b:',
      'apple',
      'Apple',
      'Émile',
      'Say "hi"',
      'snake_case',
      'Zebra',
      null,
    ]);
    expect(await names('ZE')).toEqual(['Zebra', 'Zebra']);
    expect(await names('bra')).toEqual([]);
  });

  test('starts with the first page if the cursor belongs to another search, and is empty if it is invalid', async () => {
    const { cursor } = (await getPage({ id: 'hall' })).pageInfo;
    expect((await getPage({ id: 'hall', cursor, filters: { searchTerm: 'apple' } })).id).toMatch(
      /^FirstPage/,
    );
    expect((await getPage({ id: 'hall', cursor: '{' })).locationEntities).toEqual([]);
  });
});

describe('locations', () => {
  const GET_LOCATIONS = localGql(`
    query getLocations($eventId: ID!, $cursor: String, $hasSessions: Boolean) {
      event(eventId: $eventId) @client {
        locations(cursor: $cursor, hasSessions: $hasSessions) @client {
          id
          locations { id name hasSessions }
          pageInfo { id cursor hasNextPage }
        }
      }
    }
  `);

  test('pages show each of 5,000 once', async () => {
    const shown: string[] = [];
    let cursor: string | null | undefined;
    do {
      const { event }: ResultOf<typeof GET_LOCATIONS> = await phone.execute(GET_LOCATIONS, {
        eventId,
        cursor,
      });
      shown.push(...(event?.locations.locations ?? []).map((room) => room.id));
      cursor = event?.locations.pageInfo.cursor;
    } while (cursor);
    expect(shown.filter((room) => room.startsWith('Location')).sort()).toEqual(
      rooms.map((room) => room.id).sort(),
    );
  }, 60_000);

  test('lists with different filters are cached separately', async () => {
    const inUse = { query: GET_LOCATIONS, variables: { eventId, hasSessions: true } };
    const { data } = await phone.client.query(inUse);
    await phone.client.query({ query: GET_LOCATIONS, variables: { eventId } });
    expect(phone.client.readQuery(inUse)).toEqual(data);
    expect(new Set(data?.event?.locations.locations.map(({ hasSessions }) => hasSessions))).toEqual(
      new Set([true]),
    );
  });
});
