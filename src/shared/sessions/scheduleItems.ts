import { compareCalendarKinds } from '@/components/calendar/dayLayout';
import { isValidDate } from '@/services/dates';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';
import { compareStrings } from '@/services/lists';

export interface CalendarListItem {
  __typename?: string;
  startTime: string;
  endTime: string;
  name: string;
}

/** Orders by kind, then by time, then by name. */
export const compareCalendarListItems = (a: CalendarListItem, b: CalendarListItem): number =>
  compareCalendarKinds(a, b) ||
  Date.parse(a.startTime) - Date.parse(b.startTime) ||
  Date.parse(a.endTime) - Date.parse(b.endTime) ||
  a.name.localeCompare(b.name);

/** Whether a session's page hides the buttons that add the session to the schedule and remove it. */
export function hideEnrollmentSessionDetailScreen(
  permissions: EnrollmentPermissions | null | undefined,
  isInSchedule: boolean,
  isCapacityFull: boolean,
): boolean {
  const { showRequiredPill, showCompletedPill, showFeePill, showClosedPill } = permissions ?? {};
  const isFixed = showRequiredPill || showCompletedPill || showFeePill;
  return Boolean(isFixed || (!isInSchedule && (isCapacityFull || showClosedPill)));
}

type Times = Record<'id' | 'startTime' | 'endTime', string>;

/** Whether a session or an appointment has an id and valid times. In documents, these may be missing or malformed. */
export const isTimedItem = <Item extends { [Field in keyof Times]: string | null }>(
  item: Item,
): item is Item & Times => Boolean(item.id) && isValidDate(item.startTime) && isValidDate(item.endTime);

type Sortable = { startTime?: string | null; name?: string | null };

/** Orders by start, then by name. */
export const sortSearchResults = (a: Sortable, b: Sortable): number =>
  compareStrings(a.startTime, b.startTime) || compareStrings(a.name, b.name);
