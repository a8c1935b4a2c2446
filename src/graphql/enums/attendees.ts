import type { ValueOf } from './valueOf';

export const AttendeeConnectionSearchDirection = { Asc: 'ASC', Desc: 'DESC' } as const;
export type AttendeeConnectionSearchDirection = ValueOf<typeof AttendeeConnectionSearchDirection>;

export const AttendeeConnectionSearchSortBy = {
  Company: 'COMPANY',
  ConnectedDate: 'CONNECTED_DATE',
  FirstName: 'FIRST_NAME',
  LastName: 'LAST_NAME',
  RequestedDate: 'REQUESTED_DATE',
  Title: 'TITLE',
} as const;
export type AttendeeConnectionSearchSortBy = ValueOf<typeof AttendeeConnectionSearchSortBy>;

export const AttendeeConnectionSearchableStatus = { Connected: 'CONNECTED', Pending: 'PENDING' } as const;
export type AttendeeConnectionSearchableStatus = ValueOf<typeof AttendeeConnectionSearchableStatus>;

export const AttendeeConnectionStatus = {
  AwaitingResponse: 'AWAITING_RESPONSE',
  Connected: 'CONNECTED',
  Declined: 'DECLINED',
  NotConnected: 'NOT_CONNECTED',
  Pending: 'PENDING',
} as const;
export type AttendeeConnectionStatus = ValueOf<typeof AttendeeConnectionStatus>;

export const AttendeeMutualConnectionSearchSortBy = {
  Company: 'COMPANY',
  FirstName: 'FIRST_NAME',
  LastName: 'LAST_NAME',
  Mutual: 'MUTUAL',
  ProfileImg: 'PROFILE_IMG',
  Title: 'TITLE',
} as const;
export type AttendeeMutualConnectionSearchSortBy = ValueOf<typeof AttendeeMutualConnectionSearchSortBy>;

export const AttendeeVisibility = { Private: 'Private', Public: 'Public' } as const;
export type AttendeeVisibility = ValueOf<typeof AttendeeVisibility>;

export const EntityType = { Guest: 'GUEST', Invitee: 'INVITEE' } as const;
export type EntityType = ValueOf<typeof EntityType>;

export const InviteeSessionStatus = { Registered: 'REGISTERED', Unregistered: 'UNREGISTERED' } as const;
export type InviteeSessionStatus = ValueOf<typeof InviteeSessionStatus>;

export const InviteeStatus = {
  Accepted: 'Accepted',
  Cancelled: 'Cancelled',
  Declined: 'Declined',
  DeniedApproval: 'DeniedApproval',
  NoResponse: 'NoResponse',
  PendingApproval: 'PendingApproval',
  Visited: 'Visited',
  Waitlisted: 'Waitlisted',
} as const;
export type InviteeStatus = ValueOf<typeof InviteeStatus>;

export const PreferenceType = { FloorPlanView: 'FloorPlanView' } as const;
export type PreferenceType = ValueOf<typeof PreferenceType>;

export const Role = { Host: 'HOST', Participant: 'PARTICIPANT' } as const;
export type Role = ValueOf<typeof Role>;
