import { type Instant, toDate } from '@/services/dates';
import { createIntlDateTimeFormatter } from '../intlFormatters';
import type { DateTimeOptions } from './dateTimeOptions';

/** Time zone of flight times: EST, five hours behind UTC all year. Phones know it as Panama's time zone. */
export const EST = 'America/Panama';

const formatInEST = (date: Instant, locale: string, options: DateTimeOptions): string =>
  createIntlDateTimeFormatter(locale, { ...options, timeZone: EST }).format(toDate(date));

export const formatTimeToEST = (date: Instant, locale: string): string =>
  formatInEST(date, locale, { hour: 'numeric', minute: '2-digit' });

export const formatDateToEST = (date: Instant, locale: string): string =>
  formatInEST(date, locale, { month: 'numeric', day: 'numeric', year: '2-digit' });
