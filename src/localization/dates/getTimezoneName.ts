import { type Instant, isValidDate, toDate } from '@/services/dates';
import { isNamedByFormatter, type TimezoneLabel, type TimezoneLabels } from './zonedFormats';
import { formatZoneName } from './zoneName';

/**
 * Returns the name of the time zone: the event's own label, or else the formatter's name on that `day`, since names
 * differ in summer and winter. Without a zone, returns the name of the device's.
 */
export function getTimezoneName(
  locale: string,
  timeZone: string | undefined,
  length: keyof TimezoneLabel,
  labels?: TimezoneLabels,
  day?: Instant,
): string {
  const label = labels?.[timeZone ?? ''];
  const ownName = isNamedByFormatter(timeZone, label) ? undefined : label?.[length];
  const date = day && isValidDate(day) ? toDate(day) : new Date();
  return ownName || formatZoneName(date, locale, { timeZone, timeZoneName: length });
}
