import type { LiveConfigSubscription } from './liveConfig';
import type { StateMachine } from './stateMachine';

export const eventState = {
  /** Nothing is known yet. */
  UNKNOWN: 'unknown',
  /** Nothing of the event is on the phone. */
  PREPARED: 'prepared',
  PREVIEW_DOWNLOADED: 'previewDownloaded',
  DOWNLOADED: 'downloaded',
  /** Downloaded, and kept current. */
  IDLE: 'idle',
  ERRORED: 'errored',
  /** Kept current, but it belongs to another app now. */
  EVENT_MOVED: 'event_moved',
} as const;

export type EventState = (typeof eventState)[keyof typeof eventState];

export const eventStateTransitions = {
  INIT: 'init',
  SUBSCRIBE_TO_LIVE_CONFIG: 'subscribeToLiveConfig',
  DOWNLOAD_PREVIEW: 'downloadPreview',
  DOWNLOAD: 'download',
  CREATE_INDEXES: 'createIndexes',
  GET_LATEST: 'getLatest',
  START_CONTINUOUS: 'startContinuous',
  STOP_CONTINUOUS: 'stopContinuous',
  UNSUBSCRIBE_LIVE_CONFIG: 'unsubscribeLiveConfig',
  CHANGE_USER: 'changeUser',
  DELETE: 'delete',
  CLEANUP_ERROR: 'cleanupError',
} as const;

export type EventStateTransition = (typeof eventStateTransitions)[keyof typeof eventStateTransitions];

export const eventStateErrorCodes = {
  CANCELED_OR_ARCHIVED_EVENT: 'canceled_or_archived_event',
  AUTHENTICATION_TIMEOUT: 'authentication_timeout',
  RESTRICTED_EVENT: 'restricted_event',
} as const;

/** Why the sync service keeps an event back. */
export interface EventStateError {
  code: (typeof eventStateErrorCodes)[keyof typeof eventStateErrorCodes];
  info: { eventNotFound?: boolean; accessCodeRequired: boolean; requiresLogin: boolean };
}

/** Whether people without a login have to give the event's code, or can't enter at all. */
export const isClosedToAnonymousUsers = ({ info }: EventStateError): boolean =>
  info.requiresLogin || info.accessCodeRequired;

export interface EventMachineData {
  previewDownloaded?: boolean;
  /** Somebody has asked for the event in the list of events. */
  downloading?: boolean;
  /** The download has failed for what the event lacks, and it can be opened without that. */
  isOpenable?: boolean;
  /** The event can be shown, but its first full pass has not come to its end. */
  isIncomplete?: boolean;
  createIndexes?: { created: boolean };
  /** Brings what a planner changes in the event's configuration, in a live preview. */
  subscribeToLiveConfig?: { subscriptionToken?: LiveConfigSubscription };
  error?: EventStateError;
  /** The platform has ended the attendee's login, and nobody has been told yet. */
  endedLogin?: EventStateError;
}

export type EventStateMachine = StateMachine<EventState, EventMachineData>;
