import { formatDate, isValidDate, toTime } from '@/services/dates';
import type { TimeFrame } from '@/shared/discussions/textStatus';
import { CHAT_STATUSES } from '../chatConstants';

const MINUTE = 60_000;
const WARNED_MINUTES = [5, 4, 3, 2, 1];

/** The hours of a discussion's chat: its own if they are complete, else the event's. */
export function getTextDate(
  own: TimeFrame & { isCustom?: boolean | null },
  { startDate, endDate }: TimeFrame,
): { startDate?: string; endDate?: string } {
  if (own.isCustom && own.startDate && own.endDate) return { startDate: own.startDate, endDate: own.endDate };
  if (!startDate || !endDate || !isValidDate(startDate) || !isValidDate(endDate)) return {};
  return { startDate: formatDate(startDate), endDate: formatDate(endDate) };
}

export function getCurrentStatus(startDate: string | undefined, endDate: string | undefined, now: number) {
  if (!startDate || !endDate) return undefined;
  const [start, end] = [toTime(startDate), toTime(endDate)];
  if (now < start) return CHAT_STATUSES.FUTURE;
  if (!(start <= end)) return undefined;
  return now <= end ? CHAT_STATUSES.OPEN : CHAT_STATUSES.PAST;
}

/** A chat is still open at its end. */
export const getClosingTime = (endDate: string | undefined): number => toTime(endDate) + 1;

/** When the closing warning appears, and when it counts down. */
export const getWarningTimes = (endDate: string | undefined): number[] =>
  WARNED_MINUTES.map((minutes) => toTime(endDate) - minutes * MINUTE);

/** Only in a chat's last minutes. */
export function getClosingWarning(endDate: string | undefined, now: number) {
  const duration = toTime(endDate) - now;
  const minutesLeft = Math.ceil(duration / MINUTE);
  return WARNED_MINUTES.includes(minutesLeft) ? { minutesLeft, duration } : undefined;
}
