import { type Instant, isValidDate, toDate } from '@/services/dates';
import { isNamedByFormatter, type TimezoneLabel, type TimezoneLabels } from './zonedFormats';
import { formatZoneName } from './zoneName';

/**
 * Returns the name of the time zone, or of the device's time zone if none is given. Uses the event's own label if there
 * is one. Otherwise, the name comes from `Intl` and is the one for that `day`, since it differs between summer and
 * winter.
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
