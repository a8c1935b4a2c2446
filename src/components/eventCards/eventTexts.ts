import dayjs, { type Dayjs } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { getUtcOffest, isValidDate, toDate } from '@/services/dates';

dayjs.extend(localizedFormat);

export interface VenueAddress {
  /** The name of the venue. */
  location?: string;
  address1?: string;
  address2?: string;
  address3?: string;
  city?: string;
  state?: string;
  postalCode?: string;
  countryName?: string;
}

const HOUR = 60 * 60_000;

/** The day that the zone's calendars show at the instant. */
function toDay(instant: string | undefined, timezone: string): Dayjs | undefined {
  if (!instant || !isValidDate(instant)) return undefined;
  const wallClock = new Date(toDate(instant).getTime() - getUtcOffest(timezone, instant) * HOUR);
  return dayjs(new Date(wallClock.getUTCFullYear(), wallClock.getUTCMonth(), wallClock.getUTCDate()));
}

/** What is no date is left blank. */
export const formatDay = (instant: string | undefined, timezone: string, pattern: string): string =>
  toDay(instant, timezone)?.format(pattern) ?? '';

/** Names a month or a year only once where both days share it. */
export function formatDateRange(
  startDate: string | undefined,
  endDate: string | undefined,
  timezone: string,
): string {
  const start = toDay(startDate, timezone);
  if (!start) return '';
  const end = toDay(endDate, timezone) ?? start;
  if (start.isSame(end, 'day')) return end.format('MMM D, YYYY');
  const from = start.format(start.isSame(end, 'year') ? 'MMM D' : 'MMM D, YYYY');
  return `${from} - ${end.format(start.isSame(end, 'month') ? 'D, YYYY' : 'MMM D, YYYY')}`;
}

export const formatSpokenDateRange = (
  startDate: string | undefined,
  endDate: string | undefined,
  timezone: string,
): string => `${formatDay(startDate, timezone, 'LL')}-${formatDay(endDate, timezone, 'LL')}`;

const join = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

export const formatShortLocation = ({ city, state, countryName }: VenueAddress): string =>
  join(city, state || countryName);

/** The lines of the address; nothing when there are none. */
export function formatAddress(address: VenueAddress): string[] | undefined {
  const { location, address1, address2, address3, city, state, postalCode, countryName } = address;
  const lines = [
    join(location),
    join(address1),
    join(address2, address3),
    join(city, state, postalCode, countryName),
  ].filter(Boolean);
  return lines.length > 0 ? lines : undefined;
}
