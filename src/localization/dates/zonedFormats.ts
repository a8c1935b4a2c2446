import { type Instant, isValidDate, toDate } from '@/services/dates';
import { createIntlDateTimeFormatter } from '../intlFormatters';
import type { DateTimeOptions } from './dateTimeOptions';
import { formatZoneName, withZonePart } from './zoneName';

export interface TimezoneLabel {
  short?: string;
  long?: string;
}

/** An event's labels for time zones, by the zone's IANA name. */
export type TimezoneLabels = Readonly<Record<string, TimezoneLabel | undefined>>;

/** The locale and the time zone in which dates and times are formatted. */
export interface DateTimeFormat {
  locale: string;
  /** IANA name; without one, the device's zone. */
  timezone?: string;
  timezoneLabels?: TimezoneLabels;
}

const HOUR = 60 * 60_000;

/**
 * Corrects a date for phones with old time zone data. For São Paulo, they still add an hour of summer time, which
 * Brazil abolished in 2019.
 */
export function fixBRTTimezone(date: Date, timezone: string | undefined): Date {
  if (timezone !== 'America/Sao_Paulo' || Number.isNaN(date.getTime())) return date;
  const formatter = createIntlDateTimeFormatter('en', { timeZone: timezone, timeZoneName: 'short' });
  return formatter.format(date).endsWith('GMT-2') ? new Date(date.getTime() - HOUR) : date;
}

/**
 * Whether to use the formatter's name for the zone rather than the event's label. Events in London have the label
 * "GMT", which is wrong in summer.
 */
export const isNamedByFormatter = (timezone: string | undefined, label: TimezoneLabel | undefined): boolean =>
  timezone === 'Europe/London' && label?.short === 'GMT';

function getLabel({ timezoneLabels }: DateTimeFormat, { timeZone, timeZoneName }: DateTimeOptions) {
  const label = timezoneLabels?.[timeZone ?? ''];
  const isNamed = timeZoneName === 'short' || timeZoneName === 'long';
  return isNamed && !isNamedByFormatter(timeZone, label) ? label?.[timeZoneName] : undefined;
}

/** Formats a date as parts. An invalid date has no parts, so that nothing is shown. */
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
 * Formats a range. The end only has what differs from the start, followed by the event's label for the zone. If start
 * and end look the same, formats a single date, with the formatter's name for the zone.
 */
export function formatZonedDateRange(
  start: Instant,
  end: Instant,
  format: DateTimeFormat,
  givenOptions: DateTimeOptions,
): string {
  // Without a valid start, nothing is shown: an end alone would look like the start.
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
