import type { ValueOf } from './valueOf';

export const AssetType = { Document: 'DOCUMENT', Media: 'MEDIA' } as const;
export type AssetType = ValueOf<typeof AssetType>;

export const CatalogOwner = { OnDemand: 'ON_DEMAND', VideoHub: 'VIDEO_HUB' } as const;
export type CatalogOwner = ValueOf<typeof CatalogOwner>;

export const CatalogSectionType = { Custom: 'CUSTOM', Default: 'DEFAULT' } as const;
export type CatalogSectionType = ValueOf<typeof CatalogSectionType>;

export const CatalogType = { List: 'LIST', Sections: 'SECTIONS' } as const;
export type CatalogType = ValueOf<typeof CatalogType>;

export const DocumentSetupStatus = { Failure: 'failure', Success: 'success' } as const;
export type DocumentSetupStatus = ValueOf<typeof DocumentSetupStatus>;

export const EncounterMode = { Checkin: 'CHECKIN', Checkout: 'CHECKOUT', Heartbeat: 'HEARTBEAT' } as const;
export type EncounterMode = ValueOf<typeof EncounterMode>;

export const LivestreamStatus = {
  Cancelled: 'Cancelled',
  Cancelling: 'Cancelling',
  Disconnected: 'Disconnected',
  Error: 'Error',
  Failed: 'Failed',
  Finished: 'Finished',
  Finishing: 'Finishing',
  Processing: 'Processing',
  Standby: 'Standby',
  Waiting: 'Waiting',
} as const;
export type LivestreamStatus = ValueOf<typeof LivestreamStatus>;

export const PlayerStreamRecordingStatus = {
  Cancelled: 'cancelled',
  Cancelling: 'cancelling',
  CreatingAsset: 'creating_asset',
  Error: 'error',
  Failed: 'failed',
  Finished: 'finished',
  Processing: 'processing',
  Waiting: 'waiting',
  WaitingFinishLive: 'waiting_finish_live',
} as const;
export type PlayerStreamRecordingStatus = ValueOf<typeof PlayerStreamRecordingStatus>;

export const PlayerStreamStatus = {
  Cancelled: 'Cancelled',
  Cancelling: 'Cancelling',
  Disconnected: 'Disconnected',
  Error: 'Error',
  Failed: 'Failed',
  Finished: 'Finished',
  Finishing: 'Finishing',
  Processing: 'Processing',
  Scheduled: 'Scheduled',
  Standby: 'Standby',
  Waiting: 'Waiting',
} as const;
export type PlayerStreamStatus = ValueOf<typeof PlayerStreamStatus>;

export const UpdateLivestreamStatusResponse = {
  Failure: 'FAILURE',
  HostNotStarted: 'HOST_NOT_STARTED',
  InvalidMeeting: 'INVALID_MEETING',
  Success: 'SUCCESS',
} as const;
export type UpdateLivestreamStatusResponse = ValueOf<typeof UpdateLivestreamStatusResponse>;

export const VideoAssociationEntityType = { Exhibitor: 'EXHIBITOR', Session: 'SESSION' } as const;
export type VideoAssociationEntityType = ValueOf<typeof VideoAssociationEntityType>;

export const VideoStatus = {
  Available: 'Available',
  Error: 'Error',
  ReSyncing: 'ReSyncing',
  Rejected: 'Rejected',
  Scanned: 'Scanned',
  Scanning: 'Scanning',
  Started: 'Started',
  Syncing: 'Syncing',
  Upcoming: 'Upcoming',
  Uploaded: 'Uploaded',
} as const;
export type VideoStatus = ValueOf<typeof VideoStatus>;

export const VideoTextTrackKind = {
  Captions: 'captions',
  Chapters: 'chapters',
  Descriptions: 'descriptions',
  Metadata: 'metadata',
  Subtitles: 'subtitles',
} as const;
export type VideoTextTrackKind = ValueOf<typeof VideoTextTrackKind>;

export const VirtualMeetingSolution = { AwsChime: 'AWS_CHIME', Qvx: 'QVX' } as const;
export type VirtualMeetingSolution = ValueOf<typeof VirtualMeetingSolution>;

export const WebcastFormat = { Live: 'Live', PreRecorded: 'Pre_recorded' } as const;
export type WebcastFormat = ValueOf<typeof WebcastFormat>;
