import { type Instant, toDate } from '@/services/dates';
import { createIntlDateTimeFormatter } from '../intlFormatters';
import type { DateTimeOptions } from './dateTimeOptions';

/** Flights come with their times in EST: five hours behind UTC, all year. Phones know that zone by this place. */
export const EST = 'America/Panama';

const formatInEST = (date: Instant, locale: string, options: DateTimeOptions): string =>
  createIntlDateTimeFormatter(locale, { ...options, timeZone: EST }).format(toDate(date));

export const formatTimeToEST = (date: Instant, locale: string): string =>
  formatInEST(date, locale, { hour: 'numeric', minute: '2-digit' });

export const formatDateToEST = (date: Instant, locale: string): string =>
  formatInEST(date, locale, { month: 'numeric', day: 'numeric', year: '2-digit' });
