import { useNowAt } from '@/components/useNowAt';
import { type CheckInSession, type CheckInWindow, getCheckInTimes, getCheckInWindow } from './checkInWindow';

/** Returns when the check-in opens. Renders the caller again when it opens and when it closes. */
export function useCheckInWindow(session?: CheckInSession | null): CheckInWindow | undefined {
  const times = session ? getCheckInTimes(session) : undefined;
  const now = useNowAt(times ? [times.opensAt + 1, times.closesAt] : []);
  return session ? getCheckInWindow(session, now) : undefined;
}
