import { createIntlDateTimeFormatter } from './intlFormatters';
import type { TimezoneLabel, TimezoneLabels } from './zonedFormats';

/** What people call the zone: the event's own name for it, else the phone's. Without a zone, the device's. */
export function nameTimezone(
  locale: string,
  timeZone: string | undefined,
  length: keyof TimezoneLabel,
  labels?: TimezoneLabels,
): string {
  const label = labels?.[timeZone ?? '']?.[length];
  if (label) return label;
  const parts = createIntlDateTimeFormatter(locale, { timeZone, timeZoneName: length }).formatToParts();
  return parts.find(({ type }) => type === 'timeZoneName')?.value ?? timeZone ?? '';
}
