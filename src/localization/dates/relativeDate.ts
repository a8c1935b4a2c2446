import { type Instant, toDate } from '@/services/dates';
import type { Translate } from '../translate';
import type { DateTimeOptions } from './dateTimeOptions';

type Format = (date: Instant, options: DateTimeOptions, flags: { ignoreTimeZoneHandling: boolean }) => string;

interface Toolkit {
  translate: Translate;
  formatTime: Format;
  formatDate: Format;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

/** Formats a past date as "5 minutes ago", "Yesterday" or "Tuesday", and from a week ago on as a date. */
export function formatRelativeDate(date: Instant, now: Instant, toolkit: Toolkit): string {
  const { translate, formatTime, formatDate } = toolkit;
  // The elapsed time is never negative, even if the service's clock is ahead of the phone's.
  const elapsed = Math.max(toDate(now).getTime() - toDate(date).getTime(), 0);
  const flags = { ignoreTimeZoneHandling: true };
  if (elapsed < HOUR) return translate('Announcements-Time-Minutes', { min: Math.trunc(elapsed / MINUTE) });
  if (elapsed < DAY) return translate('Announcements-Time-Hours', { hour: Math.trunc(elapsed / HOUR) });
  if (elapsed < 2 * DAY) return translate('Universal-Yesterday');
  if (elapsed < WEEK) return formatTime(date, { weekday: 'long' }, flags);
  return formatDate(date, { month: 'numeric', day: '2-digit', year: 'numeric' }, flags);
}
