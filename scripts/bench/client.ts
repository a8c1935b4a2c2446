/*
 * Times the app's data layer against a sandbox that serves a generated event, without opening a
 * screen. `withGeneratedEvent` starts the sandbox, replicates the event into a database and hands
 * both to a callback as a `Visit`, then takes everything down again. `measureClient` is such a
 * callback: it times queries and searches first, then changes a document in the sandbox and waits
 * until a watched query shows it. All of its reads use the database that the download filled, so
 * they depend on `replicateUntilIdle` having finished.
 */
import type { ApolloClient } from '@apollo/client';
import type { DocumentNode } from 'graphql';
import { type EventContextValue, getEventContext } from '@/database/eventDatabase';
import { getSessions } from '@/database/sessions/sessionQueries';
import { systemDatabase } from '@/database/systemDatabase';
import { startCacheMonitors } from '@/graphql/cache/cacheMonitors';
import { createGraphQLClient } from '@/graphql/createGraphQLClient';
import { GET_SESSIONS } from '@/graphql/operations/sessions';
import { sessionCacheMonitors } from '@/graphql/resolvers/sessions/session';
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { closeEvent, deleteEvent } from '@/replication/eventActions';
import { getEventStateMachine } from '@/replication/eventStateMachine';
import { startReplicationDriver } from '@/replication/replicationDriver';
import { GET_EVENT_DATA, GUIDE_FILTERS } from '@/screens/guide/guideQuery';
import { GET_SESSION_WITH_APP_CONFIG } from '@/screens/session/sessionQuery';
import { DebugLevels, setLogLevel } from '@/services/logging/logger';
import { getConfig } from '@/services/settings/configuration';
import { type EventSize, generateEvent } from '../../sandbox/events/generateEvent';
import type { DemoEvent, SeedDocument } from '../../sandbox/events/types';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { compareWithLimit, formatMilliseconds, type Measurement, median, timeOnce } from './measurement';

export const clientMeasurements = [
  () => withGeneratedEvent({ documents: 5000, sessions: 2000 }, measureClient),
];

/**
 * Applies to each repeated measurement here, so a median rests on 20 times, or on 19 where the
 * first is reported separately.
 */
const ROUNDS = 20;

interface Visit {
  sandbox: Sandbox;
  event: DemoEvent;
  client: ApolloClient;
  context: EventContextValue;
  /** How long the download of the event took, in milliseconds. */
  download: number;
}

/** Downloads a generated event of the given size, calls `work`, and deletes the event. */
export async function withGeneratedEvent<Result>(
  size: EventSize,
  work: (visit: Visit) => Promise<Result>,
): Promise<Result> {
  setLogLevel(DebugLevels.ERROR);
  const sandbox = await startSandbox({
    port: sandboxPort,
    events: (context) => [generateEvent(context, size)],
  });
  const [event] = sandbox.world.events;
  if (!event) throw new Error('The sandbox has no event.');
  const { id: eventId, environment } = event;
  await systemDatabase.open();
  const context = await getEventContext(environment, eventId);
  const client = createGraphQLClient(getConfig(environment), context);
  // The clock covers starting the replication driver as well as the download, but not the start of
  // the sandbox or the opening of the databases above.
  const download = await timeOnce(() => replicateUntilIdle(client, context));

  const result = await work({ sandbox, event, client, context, download });

  // The order matters: the event is closed before it is deleted, and the deletion still needs the
  // client, which therefore stops afterwards. The sandbox goes last, once nothing here uses it any
  // more.
  await closeEvent(context);
  await deleteEvent(client, environment, eventId);
  client.stop();
  await systemDatabase.close();
  await sandbox.stop();
  return result;
}

/** Measures how long data takes from the platform to the screens, without rendering. */
async function measureClient({ sandbox, event, client, context, download }: Visit): Promise<Measurement[]> {
  const { eventId } = context;
  const guide = { eventId, selectedTimezone: 'Europe/London', ...GUIDE_FILTERS };
  // Every round gets a new client but the same event database, so the first round is the only one
  // that reads the guide from a database not yet queried for it. It is kept apart and alone
  // decides whether the limit of 300 ms is met. The median of the other 19 is only added to the
  // text.
  const [firstGuide = 0, ...guides] = await timeQueries(context, GET_EVENT_DATA, guide);
  const pages = await timeQueries(context, GET_SESSIONS, { eventId, limit: 50 });
  const longPages = await timeQueries(context, GET_SESSIONS, { eventId, limit: 300 });
  const searches = await repeat(() =>
    getSessions({ database: context.eventDatabase, searchTerm: 'honest maps' }),
  );

  // Any session will do. Its whole document is kept, because each rename below saves a full copy
  // in which only `name` differs.
  const session = event.documents.find(({ type }) => type === 'Session') as SeedDocument;
  const stopMonitors = startCacheMonitors(sessionCacheMonitors, client, context);
  const changes = await timeChanges(client, { eventId, sessionId: session.id }, (name) =>
    sandbox.world.documents.save(event, { ...session, name }),
  );

  // Stops the monitors while the event is still open, since `withGeneratedEvent` closes it as soon
  // as this method returns.
  await stopMonitors();
  return [
    compareWithLimit('download and index 5,000 documents', download, 2000),
    {
      ...compareWithLimit('first guide data among 2,000 sessions', firstGuide, 300),
      measured: `${formatMilliseconds(firstGuide)}, later ${formatMilliseconds(median(guides))}`,
    },
    compareWithLimit('a page of 50 sessions through the GraphQL client', median(pages), 50),
    compareWithLimit('a page of 300 sessions through the GraphQL client', median(longPages), 100),
    compareWithLimit('a search among 2,000 sessions', median(searches), 50),
    compareWithLimit("a document changed at the platform in the client's cache", median(changes), 100),
  ];
}

/**
 * Replicates the event, as the app does while its screens are open. Resolves once it is downloaded and follows
 * changes.
 */
async function replicateUntilIdle(client: ApolloClient, context: EventContextValue): Promise<void> {
  const machine = getEventStateMachine(context.eventId);
  // Subscribes before the driver starts, so that the change to `idle` can't be missed. Later
  // changes to `idle` may call `resolve` again, which has no effect on a settled promise.
  const isLive = new Promise<void>((resolve) => {
    machine.subscribe({ onStateChange: () => machine.state === 'idle' && resolve() });
  });
  const driver = startReplicationDriver(client, context, () => ({ isInEvent: true, isInForeground: true }));
  await isLive;
  driver.stop();
}

/** Runs the query repeatedly, each time with an empty cache. Returns the times in milliseconds. */
export async function timeQueries(
  context: EventContextValue,
  query: DocumentNode,
  variables: object,
): Promise<number[]> {
  const config = getConfig(context.environment);
  return repeat(() => createGraphQLClient(config, context).query({ query, variables }));
}

/**
 * Runs the rounds one after another, so that they don't compete with each other for the processor.
 */
async function repeat(work: () => Promise<unknown>): Promise<number[]> {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) times.push(await timeOnce(work));
  return times;
}

/** Measures the time from a change on the platform until a session's query returns it. */
async function timeChanges(
  client: ApolloClient,
  variables: { eventId: string; sessionId: string },
  rename: (name: string) => void,
): Promise<number[]> {
  // A single subscription serves all rounds. Each round replaces this callback instead of
  // subscribing again, which would add the cost of a new query to the measured time.
  let onShow: ((name?: string | null) => void) | undefined;
  const screen = client
    .watchQuery({ query: GET_SESSION_WITH_APP_CONFIG, variables })
    .subscribe(({ data }) => onShow?.(data?.event?.session?.name));
  // Waits for the session's first name before any round starts. Otherwise the first time would
  // include loading the query.
  await new Promise<void>((resolve) => {
    onShow = (name) => name && resolve();
  });
  let change = 0;
  const times = await repeat(
    () =>
      new Promise<void>((resolve) => {
        // Each round needs a name that the query hasn't shown yet: `Change 1`, `Change 2` and so
        // on up to `Change 20`. With a repeated name, an earlier result could end the round too
        // soon.
        const newName = `Change ${++change}`;
        // Has to be set before `rename`, or a fast update would reach the callback of the previous
        // round and this promise would never resolve. Results that still carry an older name are
        // ignored.
        onShow = (name) => name === newName && resolve();
        rename(newName);
      }),
  );
  screen.unsubscribe();
  return times;
}
