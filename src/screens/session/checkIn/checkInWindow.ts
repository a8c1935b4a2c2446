import type { DetailedSession } from '../sessionQuery';

export type CheckInSession = Pick<
  DetailedSession,
  'startTime' | 'endTime' | 'participant' | 'sessionCheckIn'
>;

/** Moments are in milliseconds. */
export interface CheckInWindow {
  opensAt: number;
  isOpen: boolean;
  /** The first moment at which this is no longer true. */
  changesAt: number;
}

const minutesBefore = (time: string | null, minutes: number | null) =>
  Date.parse(time ?? '') - (minutes ?? 0) * 60_000;

/** Nothing where there is no check-in left to do. */
export function getCheckInWindow(
  { startTime, endTime, participant, sessionCheckIn }: CheckInSession,
  now: number,
): CheckInWindow | undefined {
  if (!sessionCheckIn?.isEnabled || participant) return undefined;
  const opensAt = minutesBefore(startTime, sessionCheckIn.minutesBeforeStart);
  const closesAt = minutesBefore(endTime, sessionCheckIn.minutesBeforeEnd);
  if (Number.isNaN(opensAt) || !(now < closesAt)) return undefined;
  const isOpen = now > opensAt;
  return { opensAt, isOpen, changesAt: isOpen ? closesAt : opensAt + 1 };
}
