import { useCallback, useReducer } from 'react';
import { useInterval } from '@/components/useInterval';
import { getServerTime } from '@/services/serverTime';
import { getSessionStatus, hasSessionEnded, type OptionalInstant } from './sessionStatus';

interface Options {
  start: OptionalInstant;
  end: OptionalInstant;
  refreshRate?: number;
}

/**
 * Returns how the current time relates to a session: long before it, during it, and so on. The caller only renders
 * again when that changes.
 */
export function useSessionStatus({ start, end, refreshRate = 30_000 }: Options) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const readStatus = () => getSessionStatus(getServerTime(), start, end);
  const status = readStatus();
  useInterval(() => readStatus() !== status && redraw(), refreshRate);
  const isSessionEnded = useCallback(() => hasSessionEnded(getServerTime(), end), [end]);
  return { status, isSessionEnded };
}
