import type { useLocale } from '@/localization/localeContext';
import type { SessionRow } from './ContactDetailSessions';

type Session = Pick<SessionRow, 'id' | 'isInSchedule'> &
  Record<'name' | 'startTime' | 'endTime' | 'categoryName' | 'locationName', string | null>;

const SESSION_TIME = {
  weekday: 'short',
  month: 'numeric',
  day: '2-digit',
  hour: 'numeric',
  minute: '2-digit',
  timeZoneName: 'short',
} as const;

export const toSessionRows = (
  sessions: readonly Session[],
  formatDateTimeRange: ReturnType<typeof useLocale>['formatDateTimeRange'],
): SessionRow[] =>
  sessions.map(({ id, name, startTime, endTime, categoryName, locationName, isInSchedule }) => ({
    id,
    name: name ?? '',
    time: startTime && endTime ? formatDateTimeRange(startTime, endTime, SESSION_TIME) : '',
    track: categoryName,
    location: locationName,
    isInSchedule,
  }));
