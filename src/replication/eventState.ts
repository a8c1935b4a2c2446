import type { LiveConfigSubscription } from './liveConfig';
import type { StateMachine } from './stateMachine';

export const eventState = {
  /** Initial state, before the machine has checked what is on the phone. */
  UNKNOWN: 'unknown',
  /** Nothing of the event is on the phone. */
  PREPARED: 'prepared',
  PREVIEW_DOWNLOADED: 'previewDownloaded',
  DOWNLOADED: 'downloaded',
  /** Downloaded, and kept up to date by a continuous replication. */
  IDLE: 'idle',
  ERRORED: 'errored',
  /** Kept up to date, but the event now belongs to another app. */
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

/** Why the sync service refuses to send the event. */
export interface EventStateError {
  code: (typeof eventStateErrorCodes)[keyof typeof eventStateErrorCodes];
  info: { eventNotFound?: boolean; accessCodeRequired: boolean; requiresLogin: boolean };
}

/** Whether anonymous users need the access code of the event, or can't open it at all. */
export const isClosedToAnonymousUsers = ({ info }: EventStateError): boolean =>
  info.requiresLogin || info.accessCodeRequired;

export interface EventMachineData {
  previewDownloaded?: boolean;
  /** Whether a download is running that the user has started in the list of events. */
  downloading?: boolean;
  /** Whether the event can be opened although its download has failed, because it only lacks some documents. */
  isOpenable?: boolean;
  /** Whether the event can be shown, but its first full replication is not complete. */
  isIncomplete?: boolean;
  createIndexes?: { created: boolean };
  /** Subscription to the organiser's changes of the event's configuration, in a live preview. */
  subscribeToLiveConfig?: { subscriptionToken?: LiveConfigSubscription };
  error?: EventStateError;
  /** Set once the login service has ended the attendee's login. `RequiredLoginOpener` reads and removes it. */
  endedLogin?: EventStateError;
}

export type EventStateMachine = StateMachine<EventState, EventMachineData>;
