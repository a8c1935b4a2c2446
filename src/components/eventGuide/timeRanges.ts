import { toTime } from '@/services/dates';

/** A time is in the range if it is after the start and before the end. */
export interface TimeRange {
  start?: string | null;
  end?: string | null;
}

/** Durations in milliseconds, or -1 if there is no such range. */
export interface RangeDiff {
  /** The time until the end of the range that contains the given time. */
  currentRange: number;
  /** The time until the start of the next range. It is -1 if a range contains the given time. */
  futureRange: number;
}

const NONE = -1;

/**
 * Returns the time until the current range ends, or until the next one starts. The ranges are checked in the given
 * order.
 */
export function getRangeDiff({
  range = [],
  skip = false,
  curTime = new Date(),
}: {
  range?: readonly TimeRange[];
  skip?: boolean;
  curTime?: Date;
}): RangeDiff {
  const now = curTime.getTime();
  const ranges = skip ? [] : range;
  const current = ranges.find(({ start, end }) => toTime(start) < now && now < toTime(end));
  if (current) return { currentRange: toTime(current.end) - now, futureRange: NONE };
  const next = ranges.find(({ start }) => toTime(start) > now);
  return { currentRange: NONE, futureRange: next ? toTime(next.start) - now : NONE };
}

/**
 * Returns the organiser's ranges, sorted by their start. The data comes from outside, so invalid ranges are removed.
 */
export const sortRanges = (range?: readonly TimeRange[] | null): TimeRange[] =>
  (Array.isArray(range) ? range : [])
    .filter((entry) => !Number.isNaN(toTime(entry?.start)))
    .sort((one, other) => toTime(one.start) - toTime(other.start));
