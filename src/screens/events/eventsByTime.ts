import type { VenueAddress } from '@/components/eventCards/eventTexts';
import type { EventInfo, EventRecordDownloadStatus } from '@/graphql/resolvers/directory/eventRecord';
import type { EventSearchResult } from '@/graphql/resolvers/directory/eventSearchResult';
import { toTime } from '@/services/dates';

/** An event from the phone's records or from a branded app's list. */
export interface EventListItem {
  environment: string;
  info: EventInfo;
  downloadStatus?: EventRecordDownloadStatus;
  /** The service's data about the event, including whether it requires an access code or a login. */
  searchResult?: EventSearchResult;
}

/** An event as its card shows it. */
export type DirectoryEvent = EventInfo & VenueAddress & Omit<EventListItem, 'info'>;

const TIMES = ['upcoming', 'current', 'past'] as const;

type Time = (typeof TIMES)[number];

export type EventsByTime<Event = EventListItem> = { [When in Time]?: readonly Event[] };

type Dated = Pick<EventInfo, 'startDate' | 'endDate'>;

function groupByTime<Event>(events: readonly Event[], when: (event: Event) => Time | undefined) {
  const groups: Record<Time, Event[]> = { upcoming: [], current: [], past: [] };
  for (const event of events) {
    const time = when(event);
    if (time) groups[time].push(event);
  }
  return groups;
}

export const separateCurrentUpcomingAndPastEvents = <Event extends Dated>(events: readonly Event[] = []) =>
  groupByTime(events, ({ startDate, endDate }) => {
    const now = Date.now();
    if (now > toTime(endDate)) return 'past';
    return now < toTime(startDate) ? 'upcoming' : 'current';
  });

/**
 * Returns whether an event is upcoming, current or past at the given time, or `undefined` if it starts or ends exactly
 * then.
 */
function placeAt(override: Date, { startDate, endDate }: Dated): Time | undefined {
  const [start, now, end] = [toTime(startDate), override.getTime(), toTime(endDate)];
  if (start > now) return 'upcoming';
  if (end < now) return 'past';
  return start < now && now < end ? 'current' : undefined;
}

export const sortEventsByTimeOverride = (
  { current = [], upcoming = [], past = [] }: EventsByTime,
  override: Date,
) => groupByTime([...current, ...upcoming, ...past], ({ info }) => placeAt(override, info));

/** Groups search results by the given time. Upcoming events count as current. */
export function sortResultsByTimeOverride<Event extends Dated>(
  outcome: Record<'current' | 'past', { events: Event[] }>,
  override: Date,
): Record<'current' | 'past', Event[]> {
  const { current, past } = groupByTime([...outcome.current.events, ...outcome.past.events], (event) => {
    const time = placeAt(override, event);
    return time === 'upcoming' ? 'current' : time;
  });
  return { current, past };
}

/** Merges two lists. If both contain an event, that of the first list is used. */
function combineEventLists(first?: readonly EventListItem[], second?: readonly EventListItem[]) {
  if (!second?.length) return first ?? second;
  if (!first?.length) return second;
  const known = new Set(first.map(({ info }) => info.id));
  return [...first, ...second.filter(({ info }) => !known.has(info.id))].sort(
    (one, other) => toTime(one.info.startDate) - toTime(other.info.startDate),
  );
}

const byId = (lists: EventsByTime) =>
  new Map(TIMES.flatMap((time) => lists[time] ?? []).map((item) => [item.info.id, item]));

/**
 * Merges the downloaded events with those that the app offers. Each event appears once, even if its dates on the phone
 * differ from the service's. Returns `undefined` if there are no lists.
 */
export function combineDownloadedAndVisibleEvents(
  downloaded: EventsByTime = {},
  visible: EventsByTime = {},
): EventsByTime | undefined {
  const [onPhone, listed] = [byId(downloaded), byId(visible)];
  // The search result is needed to continue an interrupted download, since it says whether the event requires an access
  // code or a login.
  const withSearchResult = (item: EventListItem) => ({
    ...item,
    searchResult: listed.get(item.info.id)?.searchResult,
  });
  const combined: EventsByTime = {};
  for (const time of TIMES) {
    const others = visible[time]?.filter(({ info }) => !onPhone.has(info.id));
    const list = combineEventLists(downloaded[time]?.map(withSearchResult), others);
    if (list) combined[time] = list;
  }
  return Object.keys(combined).length > 0 ? combined : undefined;
}
