import dayjs from 'dayjs';
import { formatDate, formatInZone, parseInZone } from '@/services/dates';

export interface TimeWindow {
  start: string;
  end: string;
}

const HOUR = 3_600_000;

/** Returns the window with its new start. If that is after the end, the end moves to an hour after the start. */
export const moveStart = ({ end }: TimeWindow, start: string): TimeWindow => ({
  start,
  end: Date.parse(start) > Date.parse(end) ? formatDate(Date.parse(start) + HOUR) : end,
});

export const validateTimeWindow = ({ start, end }: TimeWindow, saved: TimeWindow) => ({
  isDateValid: !dayjs(end).isBefore(start, 'day'),
  isTimeValid: dayjs(end).isAfter(start),
  isChanged: !dayjs(start).isSame(saved.start) || !dayjs(end).isSame(saved.end),
});

/** Returns the local time in the zone without an offset, such as `2024-05-01T10:00:00.000`. */
const readClock = (dateTime: string, zone: string) =>
  `${formatInZone(dateTime, zone).slice(0, 19)}.${dayjs(dateTime).format('SSS')}`;

/** Returns the event's local time with a `Z`: the service reads it as local time in spite of the `Z`. */
export const toServiceTime = (dateTime: string, eventZone: string): string =>
  `${readClock(dateTime, eventZone)}Z`;

/**
 * Returns a date that reads in the phone's time zone as `dateTime` reads in `zone`, for pickers that use the phone's
 * time zone.
 */
export const toPickerDate = (dateTime: string, zone: string): Date =>
  dayjs(readClock(dateTime, zone)).toDate();

/**
 * Returns `dateTime` with the picked date, time or both. The day and month change together: one after the other, the
 * 31st would overflow into the next month.
 */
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
