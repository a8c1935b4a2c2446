import { formatDate, isValidDate, toTime } from '@/services/dates';
import type { TimeFrame } from '@/shared/discussions/textStatus';
import { CHAT_STATUSES } from '../chatConstants';

const MINUTE = 60_000;
const WARNED_MINUTES = [5, 4, 3, 2, 1];

/** Returns the start and end of a discussion's chat: its own if both are set, otherwise the event's. */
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

/** Returns the first moment at which the chat is closed. It is still open at `endDate`. */
export const getClosingTime = (endDate: string | undefined): number => toTime(endDate) + 1;

/** Returns the times at which the closing warning appears or changes its number of minutes. */
export const getWarningTimes = (endDate: string | undefined): number[] =>
  WARNED_MINUTES.map((minutes) => toTime(endDate) - minutes * MINUTE);

/** Returns the warning that the chat is about to close, or `undefined` before its last minutes. */
export function getClosingWarning(endDate: string | undefined, now: number) {
  const duration = toTime(endDate) - now;
  const minutesLeft = Math.ceil(duration / MINUTE);
  return WARNED_MINUTES.includes(minutesLeft) ? { minutesLeft, duration } : undefined;
}
