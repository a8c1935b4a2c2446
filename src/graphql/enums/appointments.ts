import type { ValueOf } from './valueOf';

export const AcceptValidation = {
  MultipleApptsAtTimeslot: 'MULTIPLE_APPTS_AT_TIMESLOT',
  ReachedMaxLimit: 'REACHED_MAX_LIMIT',
  Success: 'SUCCESS',
} as const;
export type AcceptValidation = ValueOf<typeof AcceptValidation>;

export const AgendaItemType = {
  Appointment: 'APPOINTMENT',
  PersonalTime: 'PERSONAL_TIME',
  ReservedTime: 'RESERVED_TIME',
  Session: 'SESSION',
} as const;
export type AgendaItemType = ValueOf<typeof AgendaItemType>;

export const AppointmentConfirmationStatus = {
  Confirmed: 'CONFIRMED',
  Denied: 'DENIED',
  Pending: 'PENDING',
  Tentative: 'TENTATIVE',
} as const;
export type AppointmentConfirmationStatus = ValueOf<typeof AppointmentConfirmationStatus>;

export const AppointmentEventStatus = {
  Active: 'ACTIVE',
  Cancelled: 'CANCELLED',
  Closed: 'CLOSED',
  Completed: 'COMPLETED',
  Deleted: 'DELETED',
  Pending: 'PENDING',
} as const;
export type AppointmentEventStatus = ValueOf<typeof AppointmentEventStatus>;

export const ApptAttendeeAttendance = {
  Checkedin: 'CHECKEDIN',
  Noshow: 'NOSHOW',
  Unknown: 'UNKNOWN',
} as const;
export type ApptAttendeeAttendance = ValueOf<typeof ApptAttendeeAttendance>;

export const ApptAttendeeEntityType = {
  Contact: 'CONTACT',
  Exhibitor: 'EXHIBITOR',
  Invitee: 'INVITEE',
} as const;
export type ApptAttendeeEntityType = ValueOf<typeof ApptAttendeeEntityType>;

export const ApptAttendeeStatus = {
  Cancelled: 'cancelled',
  Confirmed: 'confirmed',
  Declined: 'declined',
  Pending: 'pending',
  PendingProposed: 'pending_proposed',
  Tentative: 'tentative',
} as const;
export type ApptAttendeeStatus = ValueOf<typeof ApptAttendeeStatus>;

export const ApptEventType = {
  PlannerCoordinated: 'PLANNER_COORDINATED',
  Standard: 'STANDARD',
  Universal: 'UNIVERSAL',
} as const;
export type ApptEventType = ValueOf<typeof ApptEventType>;

export const ApptStatus = {
  Active: 'ACTIVE',
  Cancelled: 'CANCELLED',
  Denied: 'DENIED',
  PendingApproval: 'PENDING_APPROVAL',
  PendingApprovalAndAssignment: 'PENDING_APPROVAL_AND_ASSIGNMENT',
  PendingAssignment: 'PENDING_ASSIGNMENT',
  PendingHostAssignment: 'PENDING_HOST_ASSIGNMENT',
} as const;
export type ApptStatus = ValueOf<typeof ApptStatus>;

export const ApptTimeSlotType = { Adhoc: 'ADHOC', Standard: 'STANDARD' } as const;
export type ApptTimeSlotType = ValueOf<typeof ApptTimeSlotType>;

export const ApptTypeCategory = {
  CustomAppointment: 'CUSTOM_APPOINTMENT',
  ExhibitorNetworking: 'EXHIBITOR_NETWORKING',
  SelfSignUp: 'SELF_SIGN_UP',
  VpxAttendeeNetworking: 'VPX_ATTENDEE_NETWORKING',
} as const;
export type ApptTypeCategory = ValueOf<typeof ApptTypeCategory>;

export const AttendeeAppointmentStatus = {
  Cancelled: 'CANCELLED',
  Denied: 'DENIED',
  Pending: 'PENDING',
  PendingProposed: 'PENDING_PROPOSED',
  Tentative: 'TENTATIVE',
} as const;
export type AttendeeAppointmentStatus = ValueOf<typeof AttendeeAppointmentStatus>;

export const InviteeMeetingStatus = { Accepted: 'ACCEPTED', Rejected: 'REJECTED' } as const;
export type InviteeMeetingStatus = ValueOf<typeof InviteeMeetingStatus>;

export const MeetingStatus = {
  Accepted: 'ACCEPTED',
  Cancelled: 'CANCELLED',
  Ended: 'ENDED',
  Requested: 'REQUESTED',
  Started: 'STARTED',
} as const;
export type MeetingStatus = ValueOf<typeof MeetingStatus>;

export const PersonalTimeStatus = { Active: 'ACTIVE', Cancelled: 'CANCELLED' } as const;
export type PersonalTimeStatus = ValueOf<typeof PersonalTimeStatus>;
