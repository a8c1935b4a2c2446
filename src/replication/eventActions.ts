import type { ApolloClient } from '@apollo/client';
import type { EventContextValue } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import type { EventRecord } from '@/graphql/resolvers/eventRecord';
import type { EventSearchResult } from '@/graphql/resolvers/eventSearchResult';
import { Logger } from '@/services/logging/logger';
import { type EventStateMachine, eventState, eventStateTransitions } from './eventState';
import { getEventStateMachine } from './eventStateMachine';

const { CLEANUP_ERROR, INIT, DOWNLOAD_PREVIEW, DOWNLOAD, DELETE } = eventStateTransitions;
const { STOP_CONTINUOUS, UNSUBSCRIBE_LIVE_CONFIG, CHANGE_USER } = eventStateTransitions;

const logger = new Logger('EventLaunch:ReplicationStateMachine');

/** An open event's driver often starts the next transition as soon as one ends. */
async function waitUntilQuiet(machine: EventStateMachine): Promise<void> {
  while (machine.isTransitioning()) await machine.waitForTransition();
}

async function run(machine: EventStateMachine, transition: string, args: object = {}): Promise<void> {
  if (machine.isTransitioning()) await waitUntilQuiet(machine);
  machine.runTransition(transition, { ...args });
  await machine.waitForTransition();
}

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
    machine.setData((data) => ({ ...data, downloading: true }));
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
  await waitUntilQuiet(machine);
  if (machine.state === eventState.ERRORED) await run(machine, CLEANUP_ERROR);
  if (machine.state === eventState.UNKNOWN) await run(machine, INIT, event);
  if (machine.state === eventState.PREPARED) await run(machine, DOWNLOAD_PREVIEW, event);
  if (!machine.canTransition(DOWNLOAD)) {
    throw new Error("Can't download the event, the state machine will not allow it");
  }
  if (machine.getStatusCheck('isDownloaded')) {
    logger.warn(`Redownloading event "${eventId}", eventRecord downloadStatus flag likely out of sync`);
  }
  await run(machine, DOWNLOAD, { ...event, searchResult, trigger: 'user_action' });
  await failOnError(machine, `Could not download event "${eventId}"`);
}

/** The next attempt is to start afresh. */
async function failOnError(machine: EventStateMachine, message: string): Promise<void> {
  if (machine.state !== eventState.ERRORED) return;
  await run(machine, CLEANUP_ERROR);
  throw new Error(message);
}

/** Resolves once nothing of the event is left on the phone. */
export async function deleteEvent(client: ApolloClient, environment: string, eventId: string): Promise<void> {
  const machine = getEventStateMachine(eventId);
  const running = machine.currentTransition();
  if (running) logger.warn(`event stateMachine is running transition "${running}", wait...`);
  await run(machine, DELETE, { client, environment, eventId });
  await failOnError(machine, `Could not delete event "${eventId}"`);
}

/** Completes at the start of the app what its end, or a failure, has left half deleted. */
export async function finishDeletions(client: ApolloClient): Promise<void> {
  const records = await systemDatabase.getDocuments<EventRecord>('EventRecord');
  const halfDeleted = records.filter(({ downloadStatus }) => downloadStatus === 'DELETING');
  // One that fails again is left for the next start.
  await Promise.allSettled(halfDeleted.map(({ id, environment }) => deleteEvent(client, environment, id)));
}

/** Ends what keeps an event current that is no longer shown. */
export async function closeEvent({ environment, eventId }: EventContextValue): Promise<void> {
  const machine = getEventStateMachine(eventId);
  await waitUntilQuiet(machine);
  if (machine.getStatusCheck('isLiveConfigSubscribed')) await run(machine, UNSUBSCRIBE_LIVE_CONFIG);
  if (machine.getStatusCheck('isError')) await run(machine, CLEANUP_ERROR);
  if (machine.getStatusCheck('isDownloaded') || machine.getStatusCheck('isEventMoved')) {
    await run(machine, STOP_CONTINUOUS, { environment, eventId });
  }
}

/** After a login or a logout the phone goes on with the documents of whoever uses the event now. */
export async function updateReplicationForAuthenticationChange(
  client: ApolloClient,
  environment: string,
  eventId: string,
): Promise<void> {
  const machine = getEventStateMachine(eventId);
  await waitUntilQuiet(machine);
  if (machine.getStatusCheck('isDownloaded')) {
    machine.runTransition(CHANGE_USER, { client, environment, eventId });
  }
}
