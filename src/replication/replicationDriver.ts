import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import type { EventContextValue } from '@/database/eventDatabase';
import { isReplicating, onReplicationStop } from '@/platform/documentDatabase';
import { MAX_RETRY_DELAY_MS, RetryTimer } from '@/platform/network/retryTimer';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { Logger } from '@/services/logging/logger';
import { watchOnlineChanges } from '@/services/network';
import { isAppInLivePreview } from '@/services/settings/configuration';
import {
  type EventStateMachine,
  type EventStateTransition,
  eventState,
  eventStateErrorCodes,
  eventStateTransitions,
  isClosedToAnonymousUsers,
} from './eventState';
import { getEventStateMachine } from './eventStateMachine';

export interface DriverConditions {
  /** Whether the event's tabs are in front, not the screens before them, such as the login. */
  isInEvent: boolean;
  isInForeground: boolean;
}

const t = eventStateTransitions;

/** Returns the next transition for the event's data, or undefined if there is nothing to do until the user acts. */
function chooseTransition(
  machine: EventStateMachine,
  { isInEvent, isInForeground }: DriverConditions,
): EventStateTransition | undefined {
  const lacksLiveConfig = isAppInLivePreview() && !machine.getStatusCheck('isLiveConfigSubscribed');
  if (lacksLiveConfig && machine.getStatusCheck('isPrepared')) return t.SUBSCRIBE_TO_LIVE_CONFIG;
  switch (machine.state) {
    case eventState.UNKNOWN:
      return t.INIT;
    case eventState.PREPARED:
      return t.DOWNLOAD_PREVIEW;
    case eventState.PREVIEW_DOWNLOADED:
      return isInEvent ? t.DOWNLOAD : undefined;
    case eventState.DOWNLOADED:
      if (!isInEvent || !isInForeground) return undefined;
      if (!machine.getStatusCheck('hasIndexes')) return t.CREATE_INDEXES;
      return machine.data.isIncomplete ? t.GET_LATEST : t.START_CONTINUOUS;
    case eventState.IDLE:
      return isInForeground ? undefined : t.STOP_CONTINUOUS;
  }
}

export interface ReplicationDriver {
  /** Has to be called when the `DriverConditions` have changed. */
  advance: () => void;
  stop: () => void;
}

const logger = new Logger('EventLaunch:EventReplicator');

/**
 * Runs the transitions of an open event's state machine one after another. Failed ones are repeated with increasing
 * delays, and immediately when the phone comes online or an attendee logs in.
 */
export function startReplicationDriver(
  client: ApolloClient,
  { environment, eventId, eventDatabase }: EventContextValue,
  readConditions: () => DriverConditions,
): ReplicationDriver {
  const machine = getEventStateMachine(eventId);
  const event = { client, environment, eventId };
  const retry = new RetryTimer(() => advance());
  let lastRecovery = 0;
  let isStopped = false;

  function advance(endedTransition?: string): void {
    if (isStopped || retry.isWaiting || machine.isTransitioning()) return;
    const { state } = machine;
    if (state === eventState.ERRORED) {
      recover(endedTransition).catch((error) => logger.error('Could not read the login', error));
      return;
    }
    // The replication may have ended while the transition that started it was still running. `renewSession` did nothing
    // then, so it is called again.
    if (state === eventState.IDLE && !isReplicating(eventDatabase.name)) {
      renewSession();
      return;
    }
    const next = chooseTransition(machine, readConditions());
    // If the transition that has just ended is due again, it has failed.
    if (next && next === endedTransition) retry.tryLater();
    else if (next) machine.runTransition(next, event);
    if (state === eventState.DOWNLOADED || state === eventState.IDLE) {
      broadcaster.send(broadcastEvents.EVENT_STATE_DOWNLOADED_OR_IDLE);
    }
  }

  async function recover(endedTransition?: string): Promise<void> {
    if (!(await isErrorOver(machine, environment, eventId))) {
      logger.error(`Event Replicator in error state for eventId "${eventId}"`);
      return;
    }
    if (isStopped || machine.isTransitioning() || machine.state !== eventState.ERRORED) return;
    // Without a delay, an error that returns after several transitions would cause an endless loop.
    if (endedTransition && Date.now() - lastRecovery < MAX_RETRY_DELAY_MS) {
      retry.tryLater();
      return;
    }
    lastRecovery = Date.now();
    machine.runTransition(t.CLEANUP_ERROR, event);
  }

  /** Restarts the replication with a new session, for the event's current user. */
  function renewSession(): void {
    if (machine.isTransitioning() || machine.state !== eventState.IDLE) return;
    retry.tryLater();
    machine.runTransition(t.STOP_CONTINUOUS, event);
  }

  const subscriptions = [
    machine.subscribe({ onTransitionEnd: ({ info }) => advance(info.transition) }),
    onReplicationStop(({ databaseName, error }) => {
      if (databaseName === eventDatabase.name && error) renewSession();
    }),
    watchOnlineChanges((isOnline) => {
      if (isOnline && retry.isWaiting) retry.startOver();
    }),
    broadcaster.subscribe(broadcastEvents.LOGIN_CHANGED, (login: { eventId: string }) => {
      if (login.eventId !== eventId) return;
      // After a logout, the former attendee's sync session is still valid, so the replication has to change to a new
      // session.
      if (!AuthManager.getInstance().isLoggedInAsAttendee(eventId)) renewSession();
      else retry.startOver();
    }),
  ];
  advance();

  return {
    advance: () => retry.tryNow(),
    stop: () => {
      isStopped = true;
      retry.stop();
      for (const unsubscribe of subscriptions) unsubscribe?.();
    },
  };
}

/**
 * Whether the sync service may now accept the event: because an attendee has logged in, or because anonymous users can
 * open it.
 */
async function isErrorOver(
  { data: { error } }: EventStateMachine,
  environment: string,
  eventId: string,
): Promise<boolean> {
  const { RESTRICTED_EVENT, AUTHENTICATION_TIMEOUT } = eventStateErrorCodes;
  if (error?.code !== RESTRICTED_EVENT && error?.code !== AUTHENTICATION_TIMEOUT) return false;
  return !isClosedToAnonymousUsers(error) || AuthManager.getInstance().isLoggedIn(eventId, environment);
}
