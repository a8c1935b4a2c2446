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

/** What starts on this day, by start and name. Without both times nothing has a place in a day. */
export const findItemsStartingToday = <Item extends Entry>(
  items: readonly Item[],
  now: Date,
): (Item & Timed)[] =>
  items
    .filter(
      (item): item is Item & Timed => !!item.startTime && !!item.endTime && isSameDay(item.startTime, now),
    )
    .sort(sortSearchResults);

/** The attendee's items in progress, for as long as the day's programme goes on. */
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
 * Whether one of the sessions has begun or ended between the two moments, or another day has, or the phone's clock has
 * turned out to be ahead.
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

/** The requests of others that wait for an answer and aren't over. */
export const countPendingRequests = (appointments: readonly Appointment[], now: Date): number =>
  appointments.filter(
    ({ attendeeAppointmentStatus, isRequester, endTime = null }) =>
      UNANSWERED.includes(attendeeAppointmentStatus?.toLowerCase() ?? '') &&
      isRequester === false &&
      toDate(endTime) > now,
  ).length;
