import type { TimezoneLabel, TimezoneLabels } from './zonedFormats';
import { formatZoneName } from './zoneName';

/** What people call the zone: the event's own name for it, else the phone's. Without a zone, the device's. */
export function nameTimezone(
  locale: string,
  timeZone: string | undefined,
  length: keyof TimezoneLabel,
  labels?: TimezoneLabels,
): string {
  return (
    labels?.[timeZone ?? '']?.[length] ||
    formatZoneName(new Date(), locale, { timeZone, timeZoneName: length })
  );
}
