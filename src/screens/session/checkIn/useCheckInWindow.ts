import { useEffect, useReducer } from 'react';
import { getServiceTime } from '@/services/serviceTime';
import { type CheckInSession, type CheckInWindow, getCheckInWindow } from './checkInWindow';

/** In milliseconds. A longer timer would run at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

/** Draws its caller again when the check-in opens and when it closes. */
export function useCheckInWindow(session?: CheckInSession | null): CheckInWindow | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const checkInWindow = session ? getCheckInWindow(session, getServiceTime()) : undefined;

  useEffect(() => {
    if (!checkInWindow) return;
    const timer = setTimeout(redraw, Math.min(checkInWindow.changesAt - getServiceTime(), LONGEST_TIMER));
    return () => clearTimeout(timer);
  });
  return checkInWindow;
}
