import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';

export interface CalendarListItem {
  __typename?: string;
  startTime: string;
  endTime: string;
  name: string;
}

/** Other kinds come before both. */
const KINDS = ['AttendeeAppointment', 'Session'];

const kindOf = ({ __typename = '' }: CalendarListItem) => KINDS.indexOf(__typename);

/** Orders by kind, then by time, then by name. */
export const compareCalendarListItems = (a: CalendarListItem, b: CalendarListItem): number =>
  kindOf(a) - kindOf(b) ||
  Date.parse(a.startTime) - Date.parse(b.startTime) ||
  Date.parse(a.endTime) - Date.parse(b.endTime) ||
  a.name.localeCompare(b.name);

/** Whether the page of a session has nothing to offer for joining or leaving it. */
export function hideEnrollmentSessionDetailScreen(
  permissions: EnrollmentPermissions | null | undefined,
  isInSchedule: boolean,
  isCapacityFull: boolean,
): boolean {
  const { showRequiredPill, showCompletedPill, showFeePill, showClosedPill } = permissions ?? {};
  const isFixed = showRequiredPill || showCompletedPill || showFeePill;
  return Boolean(isFixed || (!isInSchedule && (isCapacityFull || showClosedPill)));
}
