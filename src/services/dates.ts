/** A point in time: milliseconds since 1970, a `Date`, or an ISO 8601 string. */
export type Instant = Date | number | string;

const MINUTE = 60_000;
const QUARTER_HOUR = 15 * MINUTE;
const DAY = 24 * 60 * MINUTE;

/**
 * Converts an instant to a `Date`. Null, for a time that a document lacks, becomes an invalid date, whereas
 * `new Date(null)` would be 1 January 1970.
 */
export const toDate = (instant: Instant | null): Date => new Date(instant ?? Number.NaN);

/**
 * Returns the time in milliseconds since 1970, or `NaN` for a missing or invalid date. Comparisons with `NaN` are
 * false, so such a date is neither before nor after any other.
 */
export const toTime = (instant: Instant | null | undefined): number => toDate(instant ?? null).getTime();

export const nowInSeconds = (): number => Math.floor(Date.now() / 1000);

export const isValidDate = (instant: Instant | null): boolean => !Number.isNaN(toDate(instant).getTime());

export const getDeviceTimezone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

const knownZones = new Map<string, boolean>();

/**
 * Returns the time zone if the phone knows it, and otherwise undefined. A document may have no time zone, or one that
 * is newer than the phone's time zone data.
 */
export function toKnownZone(zone: string | null | undefined): string | undefined {
  if (!zone) return undefined;
  if (!knownZones.has(zone))
    knownZones.set(
      zone,
      canCreateFormatter(() => new Intl.DateTimeFormat('en-US', { timeZone: zone })),
    );
  return knownZones.get(zone) ? zone : undefined;
}

/** Whether a formatter can be created. `Intl` throws an error for a locale or time zone that it doesn't know. */
export function canCreateFormatter(createFormatter: () => object): boolean {
  try {
    createFormatter();
    return true;
  } catch {
    return false;
  }
}

/** Zones without summer time since 2022, and zones with the same clocks that have had none for longer. */
const ZONES_WITH_SAME_CLOCKS: Readonly<Record<string, string>> = {
  'America/Bahia_Banderas': 'America/Costa_Rica',
  'America/Chihuahua': 'America/Costa_Rica',
  'America/Mazatlan': 'America/Hermosillo',
  'America/Merida': 'America/Costa_Rica',
  'America/Mexico_City': 'America/Costa_Rica',
  'America/Monterrey': 'America/Costa_Rica',
};

/**
 * Returns the time zone with which to create a formatter, if the phone knows it. Android 8 and 9 still have summer time
 * in Mexico, which abolished it in 2022. They use another zone instead.
 */
export function toFormatterZone(zone: string | null | undefined): string | undefined {
  const known = toKnownZone(zone);
  const substitute = ZONES_WITH_SAME_CLOCKS[known ?? ''];
  if (!substitute) return known;
  const hour = new Intl.DateTimeFormat('en-US', { timeZone: known, hour: 'numeric' });
  return hour.format(Date.UTC(2030, 0)) === hour.format(Date.UTC(2030, 6)) ? known : substitute;
}

interface ZoneClock {
  formatter: Intl.DateTimeFormat;
  offsets: Map<number, number>;
}

const clocks = new Map<string, ZoneClock>();

function getClock(zone: string): ZoneClock {
  let clock = clocks.get(zone);
  if (!clock) {
    const fields = {
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
    } as const;
    const formatter = new Intl.DateTimeFormat('en-US', {
      ...fields,
      timeZone: toFormatterZone(zone),
      hourCycle: 'h23',
    });
    clock = { formatter, offsets: new Map() };
    clocks.set(zone, clock);
  }
  return clock;
}

/**
 * Returns how far the zone's clocks are ahead of UTC, in milliseconds. Clocks only change at full quarters of an
 * hour, so the offset is cached by quarter, and sessions that start together need only one formatted date.
 */
function getOffset(instant: number, zone: string): number {
  const { formatter, offsets } = getClock(zone);
  const quarter = Math.floor(instant / QUARTER_HOUR) * QUARTER_HOUR;
  let offset = offsets.get(quarter);
  if (offset === undefined) {
    const parts = formatter.formatToParts(quarter);
    const read = (type: string) => Number(parts.find((part) => part.type === type)?.value);
    // Some engines write midnight as 24.
    offset =
      Date.UTC(read('year'), read('month') - 1, read('day'), read('hour') % 24, read('minute')) - quarter;
    offsets.set(quarter, offset);
  }
  return offset;
}

/** Returns the start of the calendar day in the zone that is `daysLater` days after the instant's day. */
function getStartOfDay(instant: Instant, zone: string, daysLater = 0): Date {
  const time = toDate(instant).getTime();
  const wallClock = time + getOffset(time, zone);
  return wallClockToDate(Math.floor(wallClock / DAY) * DAY + daysLater * DAY, zone);
}

/** Returns the first instant at which the zone's clocks show `wallClock`, a local time given as if it were UTC. */
function wallClockToDate(wallClock: number, zone: string): Date {
  const candidates = [wallClock - DAY, wallClock + DAY].map((near) => wallClock - getOffset(near, zone));
  const exact = candidates.filter((candidate) => candidate + getOffset(candidate, zone) === wallClock);
  // When clocks go forward, they skip some local times. A skipped time moves forward with the clocks.
  return new Date(exact.length ? Math.min(...exact) : Math.max(...candidates));
}

/** Parses a date and time. Without a UTC offset, the text is taken as local time in the zone. */
export function parseInZone(text: string, zone: string): Date {
  const iso = text.replace(' ', 'T');
  if (/T.*(Z|[+-]\d\d(:?\d\d)?)$/.test(iso)) return new Date(iso);
  const wallClock = Date.parse(`${iso}Z`);
  return Number.isNaN(wallClock) ? new Date(wallClock) : wallClockToDate(wallClock, zone);
}

/** Formats the local time in the zone with its UTC offset, such as 2024-05-01T03:00:00-04:00. */
export function formatInZone(instant: Instant, zone: string): string {
  const time = toDate(instant).getTime();
  const offset = getOffset(time, zone);
  const hoursAndMinutes = new Date(Math.abs(offset)).toISOString().slice(11, 16);
  return `${new Date(time + offset).toISOString().slice(0, 19)}${offset < 0 ? '-' : '+'}${hoursAndMinutes}`;
}

/** Formats a time as documents store it, so that the two can be compared as strings. */
export const formatDate = (instant: Instant): string => toDate(instant).toISOString();

export const formatStartOfDay = (instant: Instant, zone: string): string =>
  formatDate(getStartOfDay(instant, zone));

export const formatEndOfDay = (instant: Instant, zone: string): string =>
  formatDate(getStartOfDay(instant, zone, 1).getTime() - 1);

export const formatStartOfDayAfterEvent = (eventEndDate: Instant, zone: string): string =>
  formatDate(getStartOfDay(eventEndDate, zone, 1));

export const formatEndOfDayBefore = (eventStartDate: Instant, zone: string): string =>
  formatDate(getStartOfDay(eventStartDate, zone).getTime() - 1);

export const formatStartOfMinute = (instant: Instant): string =>
  formatDate(Math.floor(toDate(instant).getTime() / MINUTE) * MINUTE);

/**
 * Whether the date's day is between the start date's and the end date's, including both. Days are calendar days in the
 * zone.
 */
export function isBetween(date: Instant, startDate: Instant, endDate: Instant, zone: string): boolean {
  const day = formatStartOfDay(date, zone);
  return day >= formatStartOfDay(startDate, zone) && day <= formatStartOfDay(endDate, zone);
}

export const hasPreEventDates = (dates: Instant[], eventStartDate: Instant, zone: string): boolean =>
  dates.some((date) => formatDate(date) < formatStartOfDay(eventStartDate, zone));

export const hasPostEventDates = (dates: Instant[], eventEndDate: Instant, zone: string): boolean =>
  dates.some((date) => formatDate(date) > formatEndOfDay(eventEndDate, zone));

export function clampDate<Value extends Instant>(date: Value, min: Value, max: Value): Value {
  if (toDate(date) < toDate(min)) return min;
  return toDate(date) > toDate(max) ? max : date;
}

/**
 * Returns the hours to add to a local hour in the zone to get the hour in UTC, which documents use: 5 for New York in
 * winter, -5.5 for India.
 */
export const getUtcOffest = (zone: string, day: Instant = Date.now()): number =>
  -getOffset(toDate(day).getTime(), zone) / (60 * MINUTE);

/**
 * Returns when the zone's clocks change in the year before and the year after the date. Compares the offsets week by
 * week, since no zone changes its clocks twice in a week.
 */
export function getClockChanges(zone: string, around: Instant): Date[] {
  const start = Math.floor(toDate(around).getTime() / QUARTER_HOUR) * QUARTER_HOUR;
  const changes: Date[] = [];
  for (let week = -52; week < 52; week += 1) {
    let before = start + week * 7 * DAY;
    let after = before + 7 * DAY;
    if (getOffset(before, zone) === getOffset(after, zone)) continue;
    while (after - before > QUARTER_HOUR) {
      const middle = before + Math.floor((after - before) / 2 / QUARTER_HOUR) * QUARTER_HOUR;
      if (getOffset(middle, zone) === getOffset(before, zone)) before = middle;
      else after = middle;
    }
    changes.push(new Date(after));
  }
  return changes;
}

let dateTimeOverride: Date | undefined;

/** Returns the date and time that a developer has set in place of the current one. */
export const getDateTimeOverride = (): Date | undefined => dateTimeOverride;

export function setDateTimeOverride(date: Date): void {
  dateTimeOverride = date;
}

export function removeDateTimeOverride(): void {
  dateTimeOverride = undefined;
}
