import { systemDatabase } from '@/database/systemDatabase';
import { FetchError } from '@/graphql/resolverFramework/fetchRequest';
import { setIsMultiEnvironmentSearch } from '@/services/settings/multiEnvironmentSearch';
import { getBrandedEventsInfo, searchEvents } from './eventSearch';

const NOTHING = { eventSearchResults: [], isExactMatch: false, isDemoEvent: false };

const serve = (answer: (query: URLSearchParams) => Response) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (request) => answer(new URL(new Request(request).url).searchParams));

beforeAll(() => systemDatabase.open());
afterAll(() => systemDatabase.close());
afterEach(() => jest.restoreAllMocks());

test.each([
  [false, 2],
  [true, 4],
])('a search covers all environments only if that is switched on (%s: %i requests)', async (isOn, count) => {
  await setIsMultiEnvironmentSearch(isOn);
  const fetch = serve(() => Response.json(NOTHING));
  await searchEvents('fair');
  expect(fetch).toHaveBeenCalledTimes(count);
});

test('results are sorted by date, and the demo event is stored for its environment', async () => {
  await setIsMultiEnvironmentSearch(true);
  serve((query) => {
    if (query.has('toDate')) return Response.json(NOTHING);
    const isDemoEvent = query.get('environment') === 'production-eu';
    const event = isDemoEvent
      ? { id: 'demo', startDate: '2030-01-01' }
      : { id: 'fair', startDate: '2030-02-01' };
    return Response.json({ ...NOTHING, isDemoEvent, eventSearchResults: [event] });
  });
  expect((await searchEvents('fair')).current.events).toMatchObject([
    { id: 'demo', environment: 'production-eu' },
    { id: 'fair', environment: 'production' },
  ]);
  const readDemo = (environment: string) =>
    systemDatabase.getEnvironmentDocument('DemoEvents', 'DEMO_EVENT', environment);
  expect(await readDemo('production-eu')).toMatchObject({ eventId: 'demo' });
  expect(await readDemo('production')).toBeFalsy();
});

test('an invalid event does not affect the others', async () => {
  await setIsMultiEnvironmentSearch(false);
  const eventSearchResults = [
    null,
    { title: 'No id' },
    { id: 'fair', title: 'Fair', description: { en: 'Stalls' } },
  ];
  serve(() => Response.json({ ...NOTHING, eventSearchResults }));
  const { events } = (await searchEvents('fair')).current;
  expect(events).toMatchObject([{ id: 'fair', title: 'Fair' }]);
  expect(events[0]?.description).toBeFalsy();
});

test.each([
  ['returns an error', () => new Response('', { status: 429 })],
  ['returns no JSON', () => new Response('<p>Welcome to the hotel')],
])('if the service %s, the search rejects, and a branded app gets no list', async (_trouble, fail) => {
  serve((query) => (query.has('fromDate') ? Response.json(NOTHING) : fail()));
  await expect(searchEvents('fair')).rejects.toBeInstanceOf(FetchError);
  expect(await getBrandedEventsInfo()).toEqual({ visibleEvents: {} });
});
