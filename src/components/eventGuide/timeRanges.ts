import { toTime } from '@/services/dates';

/** A moment is inside when it lies after the start and before the end. */
export interface TimeRange {
  start?: string | null;
  end?: string | null;
}

/** In milliseconds; -1 where there is no such range. */
export interface RangeDiff {
  /** Until the end of the range that holds the moment. */
  currentRange: number;
  /** Until the start of the next one. Known only outside of all ranges. */
  futureRange: number;
}

const NONE = -1;

/** Where a moment lies among the ranges, which count in the order given. */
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

/** A planner's ranges by their start. They come from outside: what is no range is left out. */
export const sortRanges = (range?: readonly TimeRange[] | null): TimeRange[] =>
  (Array.isArray(range) ? range : [])
    .filter((entry) => !Number.isNaN(toTime(entry?.start)))
    .sort((one, other) => toTime(one.start) - toTime(other.start));
