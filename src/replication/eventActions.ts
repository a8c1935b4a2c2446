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
 * Acts in a moment in which no transition runs. An open event's driver often starts the next one as soon as one
 * ends, and others may be waiting as well.
 */
async function runWhenIdle<Outcome>(
  machine: EventStateMachine,
  act: () => Outcome | Promise<Outcome>,
): Promise<Outcome> {
  while (machine.isTransitioning()) await machine.waitForTransition();
  return act();
}

/** Answers the state that the transition leads to. The machine may have gone on from there already. */
async function run(machine: EventStateMachine, transition: string, args: object = {}) {
  machine.runTransition(transition, { ...args });
  return (await machine.waitForTransition())?.nextState;
}

/** Does nothing if the machine has left the state by the time that it is quiet. */
const runFrom = (state: EventState, machine: EventStateMachine, transition: string, args?: object) =>
  runWhenIdle(machine, () => (machine.state === state ? run(machine, transition, args) : undefined));

const downloads = new Map<string, Promise<void>>();

/** Brings a whole event onto the phone for somebody who asked for it. Asking twice is asking once. */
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
  // The driver takes the same steps while the event is open as well.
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

/** The next attempt is to start afresh. */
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
 * Resolves once nothing of the event is left on the phone. It may have to wait for what runs, and does nothing if
 * the event is to stay by then.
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

/** Completes at the start of the app what its end, or a failure, has left half deleted. */
export async function resumeDeletions(client: ApolloClient): Promise<void> {
  const records = await systemDatabase.getDocuments<EventRecord>('EventRecord');
  const halfDeleted = records.filter(({ downloadStatus }) => downloadStatus === 'DELETING');
  // One that fails again is left for the next start.
  await Promise.allSettled(halfDeleted.map(({ id, environment }) => deleteEvent(client, environment, id)));
}

/** Ends what keeps an event current that is no longer shown. */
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

/** After a login or a logout the phone goes on with the documents of whoever uses the event now. */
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
