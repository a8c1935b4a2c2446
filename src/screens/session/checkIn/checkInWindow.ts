import type { DetailedSession } from '../sessionQuery';

export type CheckInSession = Pick<
  DetailedSession,
  'startTime' | 'endTime' | 'participant' | 'sessionCheckIn'
>;

export interface CheckInWindow {
  /** In milliseconds. */
  opensAt: number;
  isOpen: boolean;
}

const minutesBefore = (time: string | null, minutes?: number | null) =>
  Date.parse(time ?? '') - (minutes ?? 0) * 60_000;

/** In milliseconds. A session without a time gives no number. */
export const getCheckInTimes = ({ startTime, endTime, sessionCheckIn }: CheckInSession) => ({
  opensAt: minutesBefore(startTime, sessionCheckIn?.minutesBeforeStart),
  closesAt: minutesBefore(endTime, sessionCheckIn?.minutesBeforeEnd),
});

/** Nothing where there is no check-in left to do. */
export function getCheckInWindow(session: CheckInSession, now: number): CheckInWindow | undefined {
  if (!session.sessionCheckIn?.isEnabled || session.participant) return undefined;
  const { opensAt, closesAt } = getCheckInTimes(session);
  return Number.isNaN(opensAt) || !(now < closesAt) ? undefined : { opensAt, isOpen: now > opensAt };
}
