/*
 * Derives a session's phase from the current time, and from the phase whether to show it live or
 * as a recording.
 */
import { SESSION_STATUS, type VideoSessionStatus, ViewType } from '@/components/video/videoConstants';
import { type Instant, toTime } from '@/services/dates';

const MINUTE_MS = 60_000;

export type OptionalInstant = Instant | null | undefined;

export function getSessionStatus(
  now: OptionalInstant,
  start: OptionalInstant,
  end: OptionalInstant,
): VideoSessionStatus {
  // The limits belong to the later phase: exactly 60 minutes before the start gives
  // MORE_THAN_FIVE_MIN_BEFORE, exactly 5 gives LESS_THAN_FIVE_MIN_BEFORE, and the end itself gives
  // AFTER.
  const untilStart = toTime(start) - toTime(now);
  if (untilStart > 60 * MINUTE_MS) return SESSION_STATUS.MORE_THAN_ONE_HOUR_BEFORE;
  if (untilStart > 5 * MINUTE_MS) return SESSION_STATUS.MORE_THAN_FIVE_MIN_BEFORE;
  if (untilStart > 0) return SESSION_STATUS.LESS_THAN_FIVE_MIN_BEFORE;
  return toTime(now) < toTime(end) ? SESSION_STATUS.DURING : SESSION_STATUS.AFTER;
}

/** Whether the session has ended or is in its last two minutes: a stream that stops then has ended with it. */
export const hasSessionEnded = (now: OptionalInstant, end: OptionalInstant): boolean =>
  toTime(now) > toTime(end) - 2 * MINUTE_MS;

/**
 * Statuses more than five minutes before the start also give RECORDING.
 */
export const getViewType = (status: VideoSessionStatus) =>
  status === SESSION_STATUS.LESS_THAN_FIVE_MIN_BEFORE || status === SESSION_STATUS.DURING
    ? ViewType.LIVE
    : ViewType.RECORDING;
