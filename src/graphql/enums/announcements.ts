import type { ValueOf } from './valueOf';

export const AnnouncementEntityType = { Appointment: 'APPOINTMENT' } as const;
export type AnnouncementEntityType = ValueOf<typeof AnnouncementEntityType>;

export const AnnouncementType = { InApp: 'IN_APP', Push: 'PUSH' } as const;
export type AnnouncementType = ValueOf<typeof AnnouncementType>;

export const PubNubChannelType = {
  Attendee: 'ATTENDEE',
  Exhibitor: 'EXHIBITOR',
  Public: 'PUBLIC',
  Session: 'SESSION',
} as const;
export type PubNubChannelType = ValueOf<typeof PubNubChannelType>;

export const PubNubClientType = { Mobile: 'MOBILE', Web: 'WEB' } as const;
export type PubNubClientType = ValueOf<typeof PubNubClientType>;

export const SendTo = { All: 'all', Changed: 'changed' } as const;
export type SendTo = ValueOf<typeof SendTo>;
