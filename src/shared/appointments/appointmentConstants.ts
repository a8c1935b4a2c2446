import { ApptStatus } from '@/graphql/enums/appointments';

/** A time block is the attendee's personal time, not a meeting. */
export const APPOINTMENT_TYPES = { APPOINTMENT: 'APPOINTMENT', TIME_BLOCK: 'TIME-BLOCK' } as const;

export const APPOINTMENT = Object.freeze({
  STATUS: {
    ACTIVE: ApptStatus.Active,
    PENDING_APPROVAL_AND_ASSIGNMENT: ApptStatus.PendingApprovalAndAssignment,
    PENDING_ASSIGNMENT: ApptStatus.PendingAssignment,
    PENDING_APPROVAL: ApptStatus.PendingApproval,
    DENIED: ApptStatus.Denied,
  },
  ACTION_SOURCE: { PLEXA_MOBILE_NOTIFICATION: 'PLEXA_MOBILE_NOTIFICATION' },
} as const);

/** What a press on an invitation opens: the appointment's web page or the schedule. */
export const ACTION = { TO_WEB_VIEW: 'TO_WEB_VIEW', TO_VIEW_SCHEDULE: 'TO_SCHEDULE_SCREEN' } as const;

/** Returns the id of an attendee's document about an appointment: each attendee has their own. */
export const getAppointmentDocumentId = (appointmentId: string, attendeeId: string): string =>
  `${appointmentId}/${attendeeId}`;
