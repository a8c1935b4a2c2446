import dayjs from 'dayjs';
import { formatDate, formatInZone, parseInZone } from '@/services/dates';

export interface TimeWindow {
  start: string;
  end: string;
}

const HOUR = 3_600_000;

/** A start past the end takes the end along. */
export const moveStart = ({ end }: TimeWindow, start: string): TimeWindow => ({
  start,
  end: Date.parse(start) > Date.parse(end) ? formatDate(Date.parse(start) + HOUR) : end,
});

export const validateTimeWindow = ({ start, end }: TimeWindow, saved: TimeWindow) => ({
  isDateValid: !dayjs(end).isBefore(start, 'day'),
  isTimeValid: dayjs(end).isAfter(start),
  isChanged: !dayjs(start).isSame(saved.start) || !dayjs(end).isSame(saved.end),
});

/** As in 2024-05-01T10:00:00.000. */
const readClock = (dateTime: string, zone: string) =>
  `${formatInZone(dateTime, zone).slice(0, 19)}.${dayjs(dateTime).format('SSS')}`;

/** The service takes the digits of the event's clocks, although a Z follows them. */
export const toServiceTime = (dateTime: string, eventZone: string): string =>
  `${readClock(dateTime, eventZone)}Z`;

/** The moment at which the phone's clock shows what the zone's clocks show at the given one. */
export const toPickerDate = (dateTime: string, zone: string): Date =>
  dayjs(readClock(dateTime, zone)).toDate();

/** Sets all picked fields at once: one by one, the 31st would overflow a short month. */
export function applyPickedDate(
  dateTime: string,
  picked: Date,
  mode: 'date' | 'time' | 'datetime',
  zone: string,
) {
  const clock = readClock(dateTime, zone);
  const day = mode === 'time' ? clock.slice(0, 10) : dayjs(picked).format('YYYY-MM-DD');
  const time = mode === 'date' ? clock.slice(11, 16) : dayjs(picked).format('HH:mm');
  return formatDate(parseInZone(`${day}T${time}${clock.slice(16)}`, zone));
}
