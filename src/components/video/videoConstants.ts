/** Constants for the videos and the status of sessions. Services use exactly these values. */

export const VENDOR = {
  AMAZON_IVS: 'Amazon IVS',
  QVP: 'Zozira Video Player',
  ZOZIRA_VOD: 'Zozira VOD',
} as const;

export const WEBCAST_FORMAT = { LIVE: 'Live', PRE_RECORDED: 'Pre_recorded' } as const;

/** Vendors whose videos have a live status. */
export const LIVE_STATUS_VENDORS: ReadonlySet<string> = new Set(Object.values(VENDOR));

export const STREAM_STATUS = {
  PROCESSING: 'Processing',
  DISCONNECTED: 'Disconnected',
  WAITING: 'Waiting',
  STANDBY: 'Standby',
  FINISHED: 'Finished',
  ERROR: 'Error',
  FINISHING: 'Finishing',
  FAILED: 'Failed',
  CANCELLED: 'Cancelled',
  CANCELLING: 'Cancelling',
} as const;

/** The states after which a stream doesn't resume. */
export const TERMINAL_STREAM_STATES: ReadonlySet<string> = new Set([
  STREAM_STATUS.CANCELLED,
  STREAM_STATUS.CANCELLING,
  STREAM_STATUS.FAILED,
  STREAM_STATUS.FINISHED,
  STREAM_STATUS.FINISHING,
]);

export const SESSION_STATUS = {
  BEFORE: 'BEFORE',
  MORE_THAN_ONE_HOUR_BEFORE: 'MORE_THAN_ONE_HOUR_BEFORE',
  MORE_THAN_FIVE_MIN_BEFORE: 'MORE_THAN_FIVE_MIN_BEFORE',
  LESS_THAN_FIVE_MIN_BEFORE: 'LESS_THAN_FIVE_MIN_BEFORE',
  DURING: 'DURING',
  AFTER: 'AFTER',
} as const;

/** The statuses of a session at which it is too early to offer a live webcast. */
export const PRE_MEETING_SESSION_STATUS: ReadonlySet<string> = new Set([
  SESSION_STATUS.MORE_THAN_FIVE_MIN_BEFORE,
  SESSION_STATUS.MORE_THAN_ONE_HOUR_BEFORE,
]);

export const SOURCE = { EMBEDDED: 'Embedded' } as const;

export const ORIENTATION_TYPE = { LANDSCAPE: 'Landscape', PORTRAIT: 'Portrait' } as const;

export const PAN_GESTURE_STATE = { ACTIVE: 'active', UPDATING: 'updating', INACTIVE: 'inActive' } as const;

/** Video vendors for which watching a stream counts as attending its session. */
export const ATTENDANCE_TRACKING_VENDORS: ReadonlySet<string> = new Set([VENDOR.AMAZON_IVS, VENDOR.QVP]);

export const ENCOUNTER_MODE = { CHECKIN: 'CHECKIN', CHECKOUT: 'CHECKOUT', HEARTBEAT: 'HEARTBEAT' } as const;

export const ViewType = Object.freeze({ LIVE: 'Live', RECORDING: 'Recording' });

export const VIDEO_ACTIVITY_FREQUENCY = 10_000;
export const STREAMING_SESSION_STATUS_REFRESH_RATE = 1_000;
export const IVS_PLAYER_CONTAINER_HEIGHT = 210;

export type VideoSessionStatus = keyof typeof SESSION_STATUS;
