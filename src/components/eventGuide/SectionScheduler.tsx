import { type ReactNode, useMemo } from 'react';
import { toTime } from '@/services/dates';
import { useNowAt } from '../useNowAt';
import { getRangeDiff, sortRanges, type TimeRange } from './timeRanges';

interface Props {
  children?: ReactNode;
  range?: readonly TimeRange[] | null;
  alwaysDisplay?: boolean;
  /** A fixed time to use instead of the current one. */
  curTime?: Date;
}

/** Renders its children only during the given time ranges, and updates when a range starts or ends. */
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
