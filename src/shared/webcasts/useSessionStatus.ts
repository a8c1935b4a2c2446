import { useCallback, useReducer } from 'react';
import { useInterval } from '@/components/useInterval';
import { getServerTime } from '@/services/serverTime';
import { getSessionStatus, hasSessionEnded, type OptionalInstant } from './sessionStatus';

interface Options {
  start: OptionalInstant;
  end: OptionalInstant;
  refreshRate?: number;
}

/** Where the present stands to a session. The caller is drawn again only when that changes. */
export function useSessionStatus({ start, end, refreshRate = 30_000 }: Options) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const readStatus = () => getSessionStatus(getServerTime(), start, end);
  const status = readStatus();
  useInterval(() => readStatus() !== status && redraw(), refreshRate);
  const isSessionEnded = useCallback(() => hasSessionEnded(getServerTime(), end), [end]);
  return { status, isSessionEnded };
}
