import { systemDatabase } from '@/database/systemDatabase';
import { coerceRecord } from '@/graphql/resolverFramework/coercion';
import { FetchError, fetchRequest } from '@/graphql/resolverFramework/fetchRequest';
import type { EventSearchResult } from '@/graphql/resolvers/directory/eventSearchResult';
import { getAppIdOrVirtual } from '@/services/appIdentity';
import { RequestBuilder } from '@/services/http';
import { compareStrings } from '@/services/lists';
import { Logger } from '@/services/logging/logger';
import { getConfig, getSystemConfig } from '@/services/settings/configuration';
import { getIsMultiEnvironmentSearch } from '@/services/settings/multiEnvironmentSearch';
import { type EventsByTime, separateCurrentUpcomingAndPastEvents } from './eventsByTime';

/** A search result, with the environment in which it was found. */
export type FoundEvent = EventSearchResult & { environment: string };

interface EventSearchGroup {
  events: FoundEvent[];
  isExactMatch: boolean;
  isDemoEvent: boolean;
}

export type EventSearchOutcome = Record<'current' | 'past', EventSearchGroup>;

interface EventSearchAnswer extends Omit<EventSearchGroup, 'events'> {
  eventSearchResults: EventSearchResult[];
}

interface SearchOptions {
  /** Whether the user has submitted the search. Otherwise it runs while the user is typing. */
  isFullSearch?: boolean;
  /** The date that separates current events from past ones. */
  dateParamValue?: string;
  limit?: number;
  environments?: readonly string[];
}

interface BrandedEventsListAnswer {
  hasExceededMaxDisplayCount: boolean;
  hasHiddenEvents: boolean;
  visibleEventList?: EventSearchResult[];
}

export interface BrandedEventsInfo {
  /** Undefined if the list could not be loaded. */
  hasHiddenEvents?: boolean;
  visibleEvents: EventsByTime;
}

const logger = new Logger('eventDiscoveryUtils');

const postTo = (environment: string, path: string) =>
  new RequestBuilder()
    .url(getConfig(environment).tarnelService.url + path)
    .post()
    .query('environment', environment);

/** Sends a request and reads the response. Throws a `FetchError` if the request fails or the response is invalid. */
async function send<Data, Result>(builder: RequestBuilder, read: (data: Data) => Result): Promise<Result> {
  const request = builder.build();
  const response = await fetchRequest(request);
  try {
    return read(await response.json());
  } catch (cause) {
    throw new FetchError({ request, cause });
  }
}

/** Leaves out events without an id, and empties invalid texts, so that the other events are still shown. */
const readEvents = (events: EventSearchResult[]): EventSearchResult[] =>
  events
    .filter((event) => typeof event?.id === 'string')
    .map((event) => coerceRecord('EventInfo', event, { fragmentMap: {} }));

async function getSearchedEnvironments(): Promise<readonly string[]> {
  const { environment, searchEnvironment } = getSystemConfig();
  return (await getIsMultiEnvironmentSearch()) ? searchEnvironment : [environment];
}

/** Searches for events by title or access code. Rejects if one of its requests fails. */
export async function searchEvents(
  searchTerm: string,
  {
    isFullSearch = false,
    dateParamValue = new Date().toISOString(),
    limit = 100,
    environments,
  }: SearchOptions = {},
): Promise<EventSearchOutcome> {
  const form = { searchTerm, limit, appId: await getAppIdOrVirtual() };
  const searched = environments ?? (await getSearchedEnvironments());
  const ask = (side: 'fromDate' | 'toDate') =>
    searched.map((environment) =>
      send(
        postTo(environment, '/events/search')
          .query('isFullSearch', isFullSearch)
          .query(side, dateParamValue)
          .json(form),
        ({ eventSearchResults, isExactMatch, isDemoEvent }: EventSearchAnswer): EventSearchGroup => ({
          events: readEvents(eventSearchResults).map((event) => ({ ...event, environment })),
          isExactMatch,
          isDemoEvent,
        }),
      ),
    );

  const [current, past] = await Promise.all([Promise.all(ask('fromDate')), Promise.all(ask('toDate'))]);
  await rememberDemoEvent([...current, ...past]);
  return { current: mergeGroups(current), past: mergeGroups(past) };
}

const mergeGroups = (groups: EventSearchGroup[]): EventSearchGroup => ({
  events: groups
    .flatMap(({ events }) => events)
    .sort(
      (one, other) =>
        compareStrings(one.startDate, other.startDate) || compareStrings(one.title, other.title),
    ),
  isExactMatch: groups.some(({ isExactMatch }) => isExactMatch),
  isDemoEvent: groups.some(({ isDemoEvent }) => isDemoEvent),
});

/** Stores the id of the demo event, which can be opened in every app. */
async function rememberDemoEvent(groups: EventSearchGroup[]): Promise<void> {
  const group = groups.find(({ isDemoEvent }) => isDemoEvent);
  if (!group) return;
  const [demo] = group.events;
  if (!demo) {
    logger.warn(
      'Failed to extract the demo event. Possibly malformed API response for search endpoint. Error: ',
      'the answer has no events',
    );
    return;
  }
  await systemDatabase.saveEnvironmentDocument(
    'DemoEvents',
    'DEMO_EVENT',
    { eventId: demo.id },
    false,
    demo.environment,
  );
}

/** Returns the events that a branded app offers without a search. */
export async function getBrandedEventsInfo(): Promise<BrandedEventsInfo> {
  const { environment } = getSystemConfig();
  const read = (list: BrandedEventsListAnswer): BrandedEventsInfo => {
    const groups = separateCurrentUpcomingAndPastEvents(
      list.hasExceededMaxDisplayCount ? [] : readEvents(list.visibleEventList ?? []),
    );
    const lists = Object.entries(groups)
      .filter(([, events]) => events.length > 0)
      .map(([time, events]) => [time, events.map((info) => ({ environment, info, searchResult: info }))]);
    return { hasHiddenEvents: Boolean(list.hasHiddenEvents), visibleEvents: Object.fromEntries(lists) };
  };
  try {
    return await send(
      postTo(environment, '/events/search/list').json({ appId: await getAppIdOrVirtual() }),
      read,
    );
  } catch (error) {
    logger.warn('Could not fetch the events of this app', error);
    return { visibleEvents: {} };
  }
}
