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

/** Returns the date of the instant in the time zone. */
function toDay(instant: string | undefined, timezone: string): Dayjs | undefined {
  if (!instant || !isValidDate(instant)) return undefined;
  const wallClock = new Date(toDate(instant).getTime() - getUtcOffest(timezone, instant) * HOUR);
  return dayjs(new Date(wallClock.getUTCFullYear(), wallClock.getUTCMonth(), wallClock.getUTCDate()));
}

/** Returns the formatted date, or an empty text if the date is invalid. */
export const formatDay = (instant: string | undefined, timezone: string, pattern: string): string =>
  toDay(instant, timezone)?.format(pattern) ?? '';

/** Returns both dates in one text, without repeating a month or year that they share. */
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

/** Returns the lines of the address, or undefined if it is empty. */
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
