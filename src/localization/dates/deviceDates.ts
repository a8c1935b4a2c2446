import type { Dayjs } from 'dayjs';

/** Formats month and day in the device's locale. Only tests use this function. */
export const formatShortDateWithLocale = (date: Date, withWeekday: boolean): string =>
  new Intl.DateTimeFormat(undefined, {
    month: '2-digit',
    day: '2-digit',
    formatMatcher: 'basic',
    weekday: withWeekday ? 'short' : undefined,
  }).format(date);

/** Shifts a date so that the device shows its local time in the date's own zone. Only tests use this function. */
export function updateDateToDisplay(date: Dayjs): Date {
  const instant = date.toDate();
  return new Date(instant.getTime() + (date.utcOffset() + instant.getTimezoneOffset()) * 60_000);
}
