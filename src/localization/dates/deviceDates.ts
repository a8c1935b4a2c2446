import type { Dayjs } from 'dayjs';

/** Month and day as the device writes them. */
export const formatShortDateWithLocale = (date: Date, withWeekday: boolean): string =>
  new Intl.DateTimeFormat(undefined, {
    month: '2-digit',
    day: '2-digit',
    formatMatcher: 'basic',
    weekday: withWeekday ? 'short' : undefined,
  }).format(date);

/** A date that reads on the device's clock as the given one does in its own zone. */
export function updateDateToDisplay(date: Dayjs): Date {
  const instant = date.toDate();
  return new Date(instant.getTime() + (date.utcOffset() + instant.getTimezoneOffset()) * 60_000);
}
