import { SESSION_TIME } from '@/localization/dates/timeFormats';
import type { useLocale } from '@/localization/LocaleContext';
import type { ContactSession } from './ContactDetailSessions';

type Session = Pick<ContactSession, 'id' | 'isInSchedule'> &
  Record<'name' | 'startTime' | 'endTime' | 'categoryName' | 'locationName', string | null>;

export const toSessionRows = (
  sessions: readonly Session[],
  formatDateTimeRange: ReturnType<typeof useLocale>['formatDateTimeRange'],
): ContactSession[] =>
  sessions.map(({ id, name, startTime, endTime, categoryName, locationName, isInSchedule }) => ({
    id,
    name: name ?? '',
    time: startTime && endTime ? formatDateTimeRange(startTime, endTime, SESSION_TIME) : '',
    track: categoryName,
    location: locationName,
    isInSchedule,
  }));
