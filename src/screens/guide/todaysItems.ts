import {
  getLatestEndingSession,
  getScheduleItemHappeningNow,
  isSameDay,
  type Timed,
} from '@/components/eventGuide/schedule/scheduleTiming';
import { toDate } from '@/services/dates';
import { sortSearchResults } from '@/shared/sessions/scheduleItems';

interface Entry {
  name?: string | null;
  startTime?: string | null;
  endTime?: string | null;
}

/**
 * Returns the items that start on the day of `now`, sorted by start and name. Leaves out items that lack a start or an
 * end.
 */
export const findItemsStartingToday = <Item extends Entry>(
  items: readonly Item[],
  now: Date,
): (Item & Timed)[] =>
  items
    .filter(
      (item): item is Item & Timed => !!item.startTime && !!item.endTime && isSameDay(item.startTime, now),
    )
    .sort(sortSearchResults);

/** Returns the attendee's items in progress, but none before the day's first item starts or after its last one ends. */
export function findHappeningNow<Item extends Timed>(
  all: readonly Timed[],
  mine: readonly Item[],
  now: Date,
): Item[] {
  const [first, last] = [all[0], getLatestEndingSession(all)];
  const isDayOn = first && last && toDate(first.startTime) <= now && now <= toDate(last.endTime);
  return isDayOn ? getScheduleItemHappeningNow(mine, now) : [];
}

const MINUTE = 60_000;

/**
 * Whether a session has started or ended between the two times. Also true if the day has changed, or if the time has
 * been set back by over a minute because the phone's clock was ahead.
 */
export const hasSessionStartedOrEnded = (sessions: readonly Entry[], before: Date, now: Date): boolean =>
  before.toDateString() !== now.toDateString() ||
  before.getTime() - now.getTime() > MINUTE ||
  sessions
    .flatMap(({ startTime = null, endTime = null }) => [toDate(startTime), toDate(endTime)])
    .some((edge) => before < edge && edge <= now);

interface Appointment {
  attendeeAppointmentStatus?: string | null;
  isRequester?: boolean | null;
  endTime?: string | null;
}

const UNANSWERED = ['pending', 'tentative'];

/**
 * Returns the number of other attendees' requests that the user hasn't answered and whose appointments haven't ended.
 */
export const countPendingRequests = (appointments: readonly Appointment[], now: Date): number =>
  appointments.filter(
    ({ attendeeAppointmentStatus, isRequester, endTime = null }) =>
      UNANSWERED.includes(attendeeAppointmentStatus?.toLowerCase() ?? '') &&
      isRequester === false &&
      toDate(endTime) > now,
  ).length;
