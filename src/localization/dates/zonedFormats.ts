import { type Instant, isValidDate, toDate } from '@/services/dates';
import { createIntlDateTimeFormatter } from '../intlFormatters';
import type { DateTimeOptions } from './dateTimeOptions';
import { formatZoneName, withZonePart } from './zoneName';

export interface TimezoneLabel {
  short?: string;
  long?: string;
}

/** The names that an event gives to time zones, by zone. */
export type TimezoneLabels = Readonly<Record<string, TimezoneLabel | undefined>>;

/** How and where dates and times are shown. */
export interface DateTimeFormat {
  locale: string;
  /** IANA name; without one, the device's zone. */
  timezone?: string;
  timezoneLabels?: TimezoneLabels;
}

const HOUR = 60 * 60_000;

/** Phones with old time-zone data still have summer time in São Paulo, which Brazil gave up in 2019. */
export function fixBRTTimezone(date: Date, timezone: string | undefined): Date {
  if (timezone !== 'America/Sao_Paulo' || Number.isNaN(date.getTime())) return date;
  const formatter = createIntlDateTimeFormatter('en', { timeZone: timezone, timeZoneName: 'short' });
  return formatter.format(date).endsWith('GMT-2') ? new Date(date.getTime() - HOUR) : date;
}

/** "GMT", as events in London have it, is wrong in summer: there the formatter's own name stands. */
export const isNamedByFormatter = (timezone: string | undefined, label: TimezoneLabel | undefined): boolean =>
  timezone === 'Europe/London' && label?.short === 'GMT';

function getLabel({ timezoneLabels }: DateTimeFormat, { timeZone, timeZoneName }: DateTimeOptions) {
  const label = timezoneLabels?.[timeZone ?? ''];
  const isNamed = timeZoneName === 'short' || timeZoneName === 'long';
  return isNamed && !isNamedByFormatter(timeZone, label) ? label?.[timeZoneName] : undefined;
}

/** What is no date is left blank. */
export function formatZonedDateToParts(
  instant: Instant,
  format: DateTimeFormat,
  givenOptions: DateTimeOptions,
): Intl.DateTimeFormatPart[] {
  if (!isValidDate(instant)) return [];
  const options = { ...givenOptions, timeZone: givenOptions.timeZone ?? format.timezone };
  const date = fixBRTTimezone(toDate(instant), options.timeZone);
  const parts = createIntlDateTimeFormatter(format.locale, options).formatToParts(date);
  if (!options.timeZoneName) return parts;
  const name = formatZoneName(date, format.locale, options);
  return withZonePart(parts, name, getLabel(format, options) || name);
}

export const formatZonedDate = (instant: Instant, format: DateTimeFormat, options: DateTimeOptions): string =>
  formatZonedDateToParts(instant, format, options)
    .map(({ value }) => value)
    .join('');

const DATE_FIELDS = ['era', 'year', 'month', 'day', 'weekday'] as const;
const TIME_FIELDS = ['hour', 'minute', 'second'] as const;

function without(options: DateTimeOptions, fields: readonly (keyof DateTimeOptions)[]): DateTimeOptions {
  const rest = { ...options };
  for (const field of fields) delete rest[field];
  return rest;
}

/**
 * Start and end, as far as they differ, and at the end the event's name for the zone. A range that comes down to
 * one point is written like a single date, with the formatter's name for the zone.
 */
export function formatZonedDateRange(
  start: Instant,
  end: Instant,
  format: DateTimeFormat,
  givenOptions: DateTimeOptions,
): string {
  // An end alone would read as the start.
  if (!isValidDate(start) || !isValidDate(end)) return formatZonedDate(start, format, givenOptions);
  const options = { ...givenOptions, timeZone: givenOptions.timeZone ?? format.timezone };
  const [startDate, endDate] = [start, end].map((instant) =>
    fixBRTTimezone(toDate(instant), options.timeZone),
  );
  const write = (date: Date | undefined, fields: DateTimeOptions) =>
    createIntlDateTimeFormatter(format.locale, fields).format(date);
  const differ = (fields: DateTimeOptions) => write(startDate, fields) !== write(endDate, fields);

  const unnamed = without(options, ['timeZoneName']);
  const dateOnly = without(unnamed, TIME_FIELDS);
  const timeOnly = without(unnamed, DATE_FIELDS);
  const isOverDays = DATE_FIELDS.some((field) => options[field]) && differ(dateOnly);
  const isOverTime = TIME_FIELDS.some((field) => options[field]) && differ(timeOnly);
  if (!isOverDays && !isOverTime) return write(startDate, options);

  const label = format.timezoneLabels?.[options.timeZone ?? ''];
  const timeZoneName = isNamedByFormatter(options.timeZone, label) ? options.timeZoneName : undefined;
  const endText = write(endDate, { ...(isOverDays ? unnamed : timeOnly), timeZoneName });
  return `${write(startDate, unnamed)} - ${endText} ${getLabel(format, options) ?? ''}`.trim();
}
