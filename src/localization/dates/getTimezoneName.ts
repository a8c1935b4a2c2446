import { type Instant, isValidDate, toDate } from '@/services/dates';
import { isNamedByFormatter, type TimezoneLabel, type TimezoneLabels } from './zonedFormats';
import { formatZoneName } from './zoneName';

/**
 * What people call the zone: the event's own name for it, else the phone's, as it is on the day of the event.
 * Without a zone, the device's.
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
