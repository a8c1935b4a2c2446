import { type ReactNode, useMemo } from 'react';
import { toTime } from '@/services/dates';
import { useNowAt } from '../useNowAt';
import { getRangeDiff, sortRanges, type TimeRange } from './timeRanges';

interface Props {
  children?: ReactNode;
  range?: readonly TimeRange[] | null;
  alwaysDisplay?: boolean;
  /** Holds the clock still. */
  curTime?: Date;
}

/** Shows its content within the ranges only, and follows the clock from one edge to the next. */
export function SectionScheduler({ children, range, alwaysDisplay = false, curTime }: Props) {
  const ranges = useMemo(() => sortRanges(range), [range]);
  const edges = ranges.flatMap(({ start, end }) => [toTime(start) + 1, toTime(end)]);
  const now = useNowAt(alwaysDisplay || curTime ? [] : edges);
  const { currentRange } = getRangeDiff({
    range: ranges,
    skip: alwaysDisplay,
    curTime: curTime ?? new Date(now),
  });
  return alwaysDisplay || currentRange > 0 ? children : null;
}
