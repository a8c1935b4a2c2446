import { SESSION_STATUS, type VideoSessionStatus, ViewType } from '@/components/video/videoConstants';

const MINUTE = 60_000;

/** A date, its ISO 8601 text, or its milliseconds. */
export type Moment = Date | string | number | null | undefined;

/** What can't be read is no number, and so neither earlier nor later than anything. */
export const toMilliseconds = (moment: Moment): number => new Date(moment ?? Number.NaN).getTime();

export function getSessionStatus(now: Moment, start: Moment, end: Moment): VideoSessionStatus {
  const untilStart = toMilliseconds(start) - toMilliseconds(now);
  if (untilStart > 60 * MINUTE) return SESSION_STATUS.MORE_THAN_ONE_HOUR_BEFORE;
  if (untilStart > 5 * MINUTE) return SESSION_STATUS.MORE_THAN_FIVE_MIN_BEFORE;
  if (untilStart > 0) return SESSION_STATUS.LESS_THAN_FIVE_MIN_BEFORE;
  return toMilliseconds(now) < toMilliseconds(end) ? SESSION_STATUS.DURING : SESSION_STATUS.AFTER;
}

/** A stream that stops within the last two minutes has ended with its session. */
export const hasSessionEnded = (now: Moment, end: Moment): boolean =>
  toMilliseconds(now) > toMilliseconds(end) - 2 * MINUTE;

export const getViewType = (status: VideoSessionStatus) =>
  status === SESSION_STATUS.LESS_THAN_FIVE_MIN_BEFORE || status === SESSION_STATUS.DURING
    ? ViewType.LIVE
    : ViewType.RECORDING;
