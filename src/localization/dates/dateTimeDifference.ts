/*
 * Compares two instants as a reader would see them: both are formatted with one locale and time
 * zone, split into parts by type, and compared as text. Two instants that differ only by
 * milliseconds therefore count as equal. The flags and the three summary fields all come from the
 * same comparison.
 */
import { type Instant, isValidDate, toDate } from '@/services/dates';
import { createIntlDateTimeFormatter } from '../intlFormatters';
import { fixBRTTimezone } from './zonedFormats';

/**
 * The order matters, from largest to smallest, since `find` takes the first part that differs.
 * From 31 May to 1 June, month and day both differ, and `date` becomes "month".
 */
const DATE_PARTS = ['year', 'month', 'day'] as const;
const TIME_PARTS = ['hour', 'minute', 'second', 'dayPeriod'] as const;

type DatePart = (typeof DATE_PARTS)[number];
type TimePart = (typeof TIME_PARTS)[number];

/** Which parts of two dates differ. `dateTime`, `date` and `time` name the largest part that does. */
export type DateTimeDifference = Record<DatePart | TimePart, boolean> & {
  dateTime: DatePart | TimePart | 'none';
  date: DatePart | 'none';
  time: TimePart | 'none';
};

export type DateTimeComponents = Partial<Record<Intl.DateTimeFormatPartTypes, string>>;

export const toDateTimeComponents = (parts: Intl.DateTimeFormatPart[]): DateTimeComponents =>
  Object.fromEntries(parts.filter(({ type }) => type !== 'literal').map(({ type, value }) => [type, value]));

const FIELDS: Intl.DateTimeFormatOptions = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
};

export function getDateTimeDifference(
  locale: string,
  timezone: string | undefined,
  first: Instant,
  second: Instant,
): DateTimeDifference {
  const formatter = createIntlDateTimeFormatter(locale, { ...FIELDS, timeZone: timezone });
  // An invalid date has no components, so it differs from a valid one in each part that the
  // formatter writes, while two invalid dates give "none".
  const [from, to] = [first, second].map((instant) =>
    isValidDate(instant)
      ? toDateTimeComponents(formatter.formatToParts(fixBRTTimezone(toDate(instant), timezone)))
      : {},
  );
  const differs = (part: DatePart | TimePart) => from?.[part] !== to?.[part];
  const date = DATE_PARTS.find(differs);
  const time = TIME_PARTS.find(differs);
  return {
    year: differs('year'),
    month: differs('month'),
    day: differs('day'),
    hour: differs('hour'),
    minute: differs('minute'),
    second: differs('second'),
    dayPeriod: differs('dayPeriod'),
    dateTime: date ?? time ?? 'none',
    date: date ?? 'none',
    time: time ?? 'none',
  };
}
