import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';

/** What adding or removing a session has to know of it. */
export interface SessionSummary {
  id: string;
  name?: string | null;
  startTime?: string | null;
  isIncluded?: boolean | null;
  isInSchedule?: boolean | null;
  isOpenForPlexa?: boolean | null;
  associatedRegistrationTypes?: readonly string[] | null;
  isCapacityFull?: boolean | null;
  remainingCapacityInPercentage?: string | null;
}

/** A session or an appointment. */
export interface ScheduleRow extends SessionSummary {
  endTime?: string | null;
  locationName?: string | null;
  categoryName?: string | null;
  enrollmentPermissions?: EnrollmentPermissions | null;
  appointmentType?: string | null;
  appointmentCode?: string | null;
  attendeeAppointmentStatus?: string | null;
  /** The time that stands at the row's left. */
  header?: string;
  /** The row lies before or after the event, so its header is a day. */
  isBucketDay?: boolean;
}

export interface ScheduleSection<Row = ScheduleRow> {
  /** The start of a day, "before" or "after". */
  title: string;
  data: readonly Row[];
}

export const isAppointment = ({ appointmentType, appointmentCode }: ScheduleRow): boolean =>
  Boolean(appointmentType || appointmentCode);
