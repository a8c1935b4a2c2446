import type { ScheduleSection } from '@/components/scheduleList/scheduleRows';
import { formatStartOfDay, formatStartOfMinute, isValidDate } from '@/services/dates';
import { compareStrings } from '@/services/lists';

interface Starting {
  startTime?: string | null;
}

export interface EventDays {
  eventStartDate: string;
  eventEndDate: string;
}

/** Groups items by the key of their start time. The groups are in the order of their first items. */
function groupByStart<Item extends Starting>(
  items: readonly Item[],
  keyOf: (startTime: string) => string,
): [key: string, items: Item[]][] {
  const groups = new Map<string, Item[]>();
  let former: Starting['startTime'];
  let key = '';
  for (const item of items) {
    const { startTime } = item;
    // Many items start at the same time, so the key is only computed when the time changes.
    if (startTime !== former) key = startTime && isValidDate(startTime) ? keyOf(startTime) : '';
    former = startTime;
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return [...groups];
}

/** Groups sessions and appointments into one section for each day. */
export const formatSessionsAndAppointmentsSingleListData = <Item extends Starting>(
  items: readonly Item[] | null | undefined,
  timezone: string,
): ScheduleSection<Item>[] =>
  groupByStart(items ?? [], (start) => formatStartOfDay(start, timezone)).map(([title, data]) => ({
    title,
    data,
  }));

/**
 * Groups sessions into one section for each day of the event. The first session of each start time has a header.
 * Sessions before the event and after it form one section each, with a header for each day.
 */
export function formatAllSessionsListData<Session extends Starting>(
  sessions: readonly Session[] | null | undefined,
  { eventStartDate, eventEndDate }: EventDays,
  timezone: string,
): ScheduleSection<Session & { header?: string; isBucketDay?: boolean }>[] {
  const dayOf = (instant: string) => formatStartOfDay(instant, timezone);
  const [firstDay, lastDay] = [dayOf(eventStartDate), dayOf(eventEndDate)];
  const sectionOf = (start: string) => {
    const day = dayOf(start);
    if (day < firstDay) return 'before';
    return day > lastDay ? 'after' : day;
  };

  // A session that has just been moved keeps its old position in the list until the next refetch.
  const inOrder = [...(sessions ?? [])].sort((one, other) => compareStrings(one.startTime, other.startTime));

  return groupByStart(inOrder, sectionOf).map(([title, members]) => {
    const isBucketDay = title === 'before' || title === 'after';
    const data = groupByStart(members, isBucketDay ? dayOf : formatStartOfMinute).flatMap(([header, group]) =>
      group.map((session, position) => (position === 0 ? { ...session, header, isBucketDay } : session)),
    );
    return { title, data };
  });
}
