import type { ApolloClient } from '@apollo/client';
import type { EventContextValue } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import type { EventRecord } from '@/graphql/resolvers/directory/eventRecord';
import type { EventSearchResult } from '@/graphql/resolvers/directory/eventSearchResult';
import { Logger } from '@/services/logging/logger';
import { type EventState, type EventStateMachine, eventState, eventStateTransitions } from './eventState';
import { getEventStateMachine } from './eventStateMachine';

const { CLEANUP_ERROR, INIT, DOWNLOAD_PREVIEW, DOWNLOAD, DELETE } = eventStateTransitions;
const { STOP_CONTINUOUS, UNSUBSCRIBE_LIVE_CONFIG, CHANGE_USER } = eventStateTransitions;

const logger = new Logger('EventLaunch:ReplicationStateMachine');

/**
 * Calls `act` once no transition is running. Several may follow each other, because the driver of an open event often
 * starts the next one immediately, and other callers may be waiting, too.
 */
async function runWhenIdle<Outcome>(
  machine: EventStateMachine,
  act: () => Outcome | Promise<Outcome>,
): Promise<Outcome> {
  while (machine.isTransitioning()) await machine.waitForTransition();
  return act();
}

/** Runs the transition, and returns the state that it has led to. The machine may already have left that state. */
async function run(machine: EventStateMachine, transition: string, args: object = {}) {
  machine.runTransition(transition, { ...args });
  return (await machine.waitForTransition())?.nextState;
}

/** Runs the transition once no other is running, unless the machine has left the given state by then. */
const runFrom = (state: EventState, machine: EventStateMachine, transition: string, args?: object) =>
  runWhenIdle(machine, () => (machine.state === state ? run(machine, transition, args) : undefined));

const downloads = new Map<string, Promise<void>>();

/** Downloads the whole event for a user who has requested that. Simultaneous requests share one download. */
export function downloadEvent(
  client: ApolloClient,
  environment: string,
  eventId: string,
  searchResult?: EventSearchResult,
): Promise<void> {
  const machine = getEventStateMachine(eventId);
  const start = async () => {
    machine.setData((data) => ({ ...data, downloading: true, isOpenable: false }));
    try {
      await download(machine, { client, environment, eventId }, searchResult);
    } finally {
      downloads.delete(eventId);
      machine.setData(({ downloading, ...data }) => data);
    }
  };
  const running = downloads.get(eventId) ?? start();
  downloads.set(eventId, running);
  return running;
}

async function download(
  machine: EventStateMachine,
  event: { client: ApolloClient; environment: string; eventId: string },
  searchResult?: EventSearchResult,
): Promise<void> {
  const { eventId } = event;
  const failure = `Could not download event "${eventId}"`;
  // While the event is open, its driver runs the same transitions. So each is skipped here if the state has already
  // changed.
  await runFrom(eventState.ERRORED, machine, CLEANUP_ERROR);
  await runFrom(eventState.UNKNOWN, machine, INIT, event);
  const preview = await runFrom(eventState.PREPARED, machine, DOWNLOAD_PREVIEW, event);
  await failOnError(machine, preview, failure);
  const outcome = await runWhenIdle(machine, () => {
    if (machine.state === eventState.IDLE) return machine.state;
    if (!machine.canTransition(DOWNLOAD)) {
      throw new Error("Can't download the event, the state machine will not allow it");
    }
    if (machine.getStatusCheck('isDownloaded')) {
      logger.warn(`Redownloading event "${eventId}", eventRecord downloadStatus flag likely out of sync`);
    }
    return run(machine, DOWNLOAD, { ...event, searchResult, trigger: 'user_action' });
  });
  await failOnError(machine, outcome, failure);
}

/** Throws if the outcome is an error, and resets the machine for the next attempt. */
async function failOnError(
  machine: EventStateMachine,
  outcome: EventState | undefined,
  message: string,
): Promise<void> {
  if (outcome !== eventState.ERRORED) return;
  await runFrom(eventState.ERRORED, machine, CLEANUP_ERROR);
  throw new Error(message);
}

/**
 * Deletes everything of the event from the phone. Waits for running transitions first. Does nothing if `isStillWanted`
 * returns false after that.
 */
export async function deleteEvent(
  client: ApolloClient,
  environment: string,
  eventId: string,
  isStillWanted = () => true,
): Promise<void> {
  const machine = getEventStateMachine(eventId);
  const running = machine.currentTransition();
  if (running) logger.warn(`event stateMachine is running transition "${running}", wait...`);
  const outcome = await runWhenIdle(machine, () =>
    isStillWanted() ? run(machine, DELETE, { client, environment, eventId }) : undefined,
  );
  await failOnError(machine, outcome, `Could not delete event "${eventId}"`);
}

/** Completes deletions of events that a failure or the end of the app has interrupted. Called at startup. */
export async function resumeDeletions(client: ApolloClient): Promise<void> {
  const records = await systemDatabase.getDocuments<EventRecord>('EventRecord');
  const halfDeleted = records.filter(({ downloadStatus }) => downloadStatus === 'DELETING');
  // A deletion that fails again is repeated at the next start.
  await Promise.allSettled(halfDeleted.map(({ id, environment }) => deleteEvent(client, environment, id)));
}

/** Stops the replication and the live configuration of an event that is no longer shown. */
export async function closeEvent({ environment, eventId }: EventContextValue): Promise<void> {
  const machine = getEventStateMachine(eventId);
  await runWhenIdle(machine, () => {
    if (machine.getStatusCheck('isLiveConfigSubscribed')) return run(machine, UNSUBSCRIBE_LIVE_CONFIG);
  });
  await runFrom(eventState.ERRORED, machine, CLEANUP_ERROR);
  await runWhenIdle(machine, () => {
    const isReplicating = machine.getStatusCheck('isDownloaded') || machine.getStatusCheck('isEventMoved');
    if (isReplicating) return run(machine, STOP_CONTINUOUS, { environment, eventId });
  });
}

/** Replicates the documents of the event's new user, after a login or logout. */
export async function updateReplicationForAuthenticationChange(
  client: ApolloClient,
  environment: string,
  eventId: string,
): Promise<void> {
  const machine = getEventStateMachine(eventId);
  await runWhenIdle(machine, () => {
    if (machine.getStatusCheck('isDownloaded')) {
      machine.runTransition(CHANGE_USER, { client, environment, eventId });
    }
  });
}
