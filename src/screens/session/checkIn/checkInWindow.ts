import type { DetailedSession } from '../sessionQuery';

export type CheckInSession = Pick<
  DetailedSession,
  'startTime' | 'endTime' | 'participant' | 'sessionCheckIn'
>;

export interface CheckInWindow {
  /** A timestamp in milliseconds. */
  opensAt: number;
  isOpen: boolean;
}

const minutesBefore = (time: string | null, minutes?: number | null) =>
  Date.parse(time ?? '') - (minutes ?? 0) * 60_000;

/** Returns timestamps in milliseconds, or `NaN` for a start or end that the session lacks. */
export const getCheckInTimes = ({ startTime, endTime, sessionCheckIn }: CheckInSession) => ({
  opensAt: minutesBefore(startTime, sessionCheckIn?.minutesBeforeStart),
  closesAt: minutesBefore(endTime, sessionCheckIn?.minutesBeforeEnd),
});

/** Returns undefined if the session has no check-in, or it has closed, or the attendee has already checked in. */
export function getCheckInWindow(session: CheckInSession, now: number): CheckInWindow | undefined {
  if (!session.sessionCheckIn?.isEnabled || session.participant) return undefined;
  const { opensAt, closesAt } = getCheckInTimes(session);
  return Number.isNaN(opensAt) || !(now < closesAt) ? undefined : { opensAt, isOpen: now > opensAt };
}
