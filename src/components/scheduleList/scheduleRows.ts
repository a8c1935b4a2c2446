import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';

/** The fields of a session that are needed to add it to the schedule, or to remove it. */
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

/** A row of the schedule: a session or an appointment. */
export interface ScheduleRow extends SessionSummary {
  endTime?: string | null;
  locationName?: string | null;
  categoryName?: string | null;
  enrollmentPermissions?: EnrollmentPermissions | null;
  appointmentType?: string | null;
  appointmentCode?: string | null;
  attendeeAppointmentStatus?: string | null;
  /** The time in the left margin of the row. */
  header?: string;
  /** Whether the row is before or after the event. `header` is then a day. */
  isBucketDay?: boolean;
}

export interface ScheduleSection<Row = ScheduleRow> {
  /** The date and time at which the day starts, or "before" or "after" for rows outside the event's days. */
  title: string;
  data: readonly Row[];
}

export const isAppointment = ({ appointmentType, appointmentCode }: ScheduleRow): boolean =>
  Boolean(appointmentType || appointmentCode);
