import { type ReactNode, useEffect, useMemo, useReducer } from 'react';
import { getServiceTime } from '@/services/serviceTime';
import { getRangeDiff, sortRanges, startsAt, type TimeRange } from './timeRanges';

interface Props {
  children?: ReactNode;
  range?: readonly TimeRange[] | null;
  alwaysDisplay?: boolean;
  /** Holds the clock still. */
  curTime?: Date;
}

/** A timer that is set for longer, about 25 days, runs out at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

/** Shows its content within the ranges only, and follows the clock from one edge to the next. */
export function SectionScheduler({ children, range, alwaysDisplay = false, curTime }: Props) {
  const ranges = useMemo(() => sortRanges(range), [range]);
  const [, evaluate] = useReducer((evaluations: number) => evaluations + 1, 0);
  const now = curTime ?? new Date(getServiceTime());
  const { currentRange, futureRange } = getRangeDiff({ range: ranges, skip: alwaysDisplay, curTime: now });
  const isInside = currentRange > 0;
  // At its very start a range is neither current nor to come.
  const untilEdge = !isInside && startsAt(ranges, now) ? 1 : Math.max(currentRange, futureRange);

  useEffect(() => {
    if (curTime || untilEdge < 0) return;
    const timer = setTimeout(evaluate, Math.min(untilEdge, LONGEST_TIMER));
    return () => clearTimeout(timer);
  });

  return alwaysDisplay || isInside ? children : null;
}
