import { toDate, toTime } from '@/services/dates';

export interface Timed {
  startTime: string;
  endTime: string;
}

const MINUTE = 60_000;
const MAX_LOOK_AHEAD_MS = 120 * MINUTE;
const MIN_FREE_TIME_MS = 15 * MINUTE;

const minuteOf = ({ startTime }: Timed) => Math.floor(toTime(startTime) / MINUTE) * MINUTE;

/** Whether the instant is on the same day in the device's time zone. */
export const isSameDay = (instant: string, now: Date): boolean =>
  toDate(instant).toDateString() === now.toDateString();

/** Returns the next item, and all others that start in the same minute. */
function getScheduleItemUpNext<Item extends Timed>(items: readonly Item[], now: Date): Item[] {
  const next = items.find((item) => now.getTime() < minuteOf(item));
  return next ? items.filter((item) => minuteOf(item) === minuteOf(next)) : [];
}

export const getScheduleItemHappeningNow = <Item extends Timed>(items: readonly Item[], now: Date): Item[] =>
  items.filter(({ startTime, endTime }) => toDate(startTime) < now && now < toDate(endTime));

export const getLatestEndingSession = <Item extends Timed>(items: readonly Item[]): Item | undefined =>
  items.reduce<Item | undefined>(
    (latest, item) => (!latest || toTime(item.endTime) > toTime(latest.endTime) ? item : latest),
    undefined,
  );

function getIsNextSessionWithinTwoHours(startTime: string | undefined, now: Date): boolean {
  if (!startTime) return false;
  const wait = toTime(startTime) - now.getTime();
  return wait >= 0 && wait <= MAX_LOOK_AHEAD_MS;
}

const isGapUntilSession = (nextStartTime: string, endTime?: string): boolean =>
  !!endTime && toTime(nextStartTime) - toTime(endTime) >= MIN_FREE_TIME_MS;

/**
 * Returns what is up next for the attendee: their own next items, "freeTime" if other sessions start soon, or
 * undefined. Both lists contain the items of today, sorted by their start.
 */
export function findUpNext<Item extends Timed>(
  all: readonly Timed[],
  mine: readonly Item[],
  now: Date,
): Item[] | 'freeTime' | undefined {
  const nextStart = getScheduleItemUpNext(all, now)[0]?.startTime;
  const isNextSoon = getIsNextSessionWithinTwoHours(nextStart, now);
  const nextOfMine = getScheduleItemUpNext(mine, now);
  const isMineSoon = getIsNextSessionWithinTwoHours(nextOfMine[0]?.startTime, now);
  const [first, last] = [all[0], all.at(-1)];

  if (!first || !last || now < toDate(first.startTime)) {
    if (first && !isSameDay(first.startTime, now)) return undefined;
    if (isMineSoon) return nextOfMine;
    return isNextSoon ? 'freeTime' : undefined;
  }
  if (now >= toDate(last.endTime) || !nextStart || !isNextSoon) return undefined;
  if (isMineSoon) return nextOfMine;
  const running = getLatestEndingSession(getScheduleItemHappeningNow(all, now));
  return !running || isGapUntilSession(nextStart, running.endTime) ? 'freeTime' : undefined;
}
