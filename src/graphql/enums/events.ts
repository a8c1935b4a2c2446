import type { ValueOf } from './valueOf';

export const AppType = { Mobile: 'MOBILE', Web: 'WEB' } as const;
export type AppType = ValueOf<typeof AppType>;

export const BottomNavMode = {
  PrimaryAsBackground: 'PRIMARY_AS_BACKGROUND',
  PrimaryAsIcons: 'PRIMARY_AS_ICONS',
} as const;
export type BottomNavMode = ValueOf<typeof BottomNavMode>;

export const EventDownloadStatus = {
  Deleting: 'DELETING',
  Downloaded: 'DOWNLOADED',
  DownloadingEvent: 'DOWNLOADING_EVENT',
  DownloadingPreview: 'DOWNLOADING_PREVIEW',
  NotDownloaded: 'NOT_DOWNLOADED',
} as const;
export type EventDownloadStatus = ValueOf<typeof EventDownloadStatus>;

export const EventFormat = { Hybrid: 'Hybrid', InPerson: 'InPerson', Virtual: 'Virtual' } as const;
export type EventFormat = ValueOf<typeof EventFormat>;

export const EventReplicatorType = { Device: 'DEVICE', Preview: 'PREVIEW', User: 'USER' } as const;
export type EventReplicatorType = ValueOf<typeof EventReplicatorType>;

export const EventStatus = {
  Active: 'Active',
  Cancelled: 'Cancelled',
  Closed: 'Closed',
  Completed: 'Completed',
  Deleted: 'Deleted',
  NoRegistrationRequired: 'NoRegistrationRequired',
  Pending: 'Pending',
  Processing: 'Processing',
} as const;
export type EventStatus = ValueOf<typeof EventStatus>;

export const EventVisibility = {
  Hidden: 'hidden',
  PublicLocked: 'public_locked',
  PublicUnlocked: 'public_unlocked',
} as const;
export type EventVisibility = ValueOf<typeof EventVisibility>;

export const Format = { Hybrid: 'Hybrid', InPerson: 'In_person', Virtual: 'Virtual' } as const;
export type Format = ValueOf<typeof Format>;

export const LocationType = { Exhibitor: 'EXHIBITOR', Other: 'OTHER', Session: 'SESSION' } as const;
export type LocationType = ValueOf<typeof LocationType>;

export const PastOrFuture = { Future: 'Future', Past: 'Past' } as const;
export type PastOrFuture = ValueOf<typeof PastOrFuture>;

export const Theme = {
  Capital: 'CAPITAL',
  Clean: 'CLEAN',
  Cordial: 'CORDIAL',
  Gather: 'GATHER',
  Serene: 'SERENE',
  Twist: 'TWIST',
  Vigor: 'VIGOR',
} as const;
export type Theme = ValueOf<typeof Theme>;

export const ValidTheme = {
  Add1: 'ADD1',
  Add2: 'ADD2',
  Add3: 'ADD3',
  Primary: 'PRIMARY',
  Secondary: 'SECONDARY',
} as const;
export type ValidTheme = ValueOf<typeof ValidTheme>;

export const Visibility = { Disabled: 'DISABLED', Enabled: 'ENABLED', Hidden: 'HIDDEN' } as const;
export type Visibility = ValueOf<typeof Visibility>;

export const WebsiteStatus = {
  Archived: 'ARCHIVED',
  Launched: 'LAUNCHED',
  NotEnabled: 'NOT_ENABLED',
  NotLaunched: 'NOT_LAUNCHED',
  Undefined: 'UNDEFINED',
} as const;
export type WebsiteStatus = ValueOf<typeof WebsiteStatus>;
