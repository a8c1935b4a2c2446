import type { VenueAddress } from '@/components/eventCards/eventTexts';
import type { EventInfo, EventRecordDownloadStatus } from '@/graphql/resolvers/directory/eventRecord';
import type { EventSearchResult } from '@/graphql/resolvers/directory/eventSearchResult';
import { toTime } from '@/services/dates';

/** An event of the phone's records, or of a branded app's list. */
export interface EventListItem {
  environment: string;
  info: EventInfo;
  downloadStatus?: EventRecordDownloadStatus;
  /** What the service says of the event, and of the way into it. */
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

/** An event that starts or ends at that very moment has no place. */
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

/** To a search, upcoming events are current ones. */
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

/** Where both have an event, the first one's counts. */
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

/** Each event once, also where the phone and the service differ about its dates. Nothing without any list. */
export function combineDownloadedAndVisibleEvents(
  downloaded: EventsByTime = {},
  visible: EventsByTime = {},
): EventsByTime | undefined {
  const [onPhone, listed] = [byId(downloaded), byId(visible)];
  // A download that was cut short is taken up again by what the service says of codes and logins.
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
