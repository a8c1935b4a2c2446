import { setTimeout as wait } from 'node:timers/promises';
import type { ApolloClient } from '@apollo/client';
import '@/testing/webSocket';
import { type EventContextValue, getEventContext } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import { createGraphQLClient } from '@/graphql/createGraphQLClient';
import { APP_CONFIG_SUBSCRIPTION } from '@/graphql/operations/livePreview';
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { localGql } from '@/services/gql';
import { getConfig, setDefault } from '@/services/settings/configuration';
import { waitUntil } from '@/testing/waitUntil';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { createTestEvent } from '../../sandbox/testEvent';
import { closeEvent } from './eventActions';
import { getEventStateMachine } from './eventStateMachine';
import { subscribeToLiveConfig } from './liveConfig';
import { startReplicationDriver } from './replicationDriver';

const sessionId = 'designer';
const event = createTestEvent({ access: { isLoginRequired: false, accessCode: 'BEAN' } });
const { id: eventId, environment } = event;

let sandbox: Sandbox;
let context: EventContextValue;
let client: ApolloClient;

beforeAll(async () => {
  sandbox = await startSandbox({ port: sandboxPort, events: () => [event] });
  const { plannerToken } = sandbox.world.logins;
  const preview = { sessionId, plannerToken, navigation: { path: `events/${eventId}/guide` } };
  await setDefault(environment, { eventPreviewParamsStr: JSON.stringify(preview) });
  await systemDatabase.open();
  context = await getEventContext(environment, eventId);
  client = createGraphQLClient(getConfig(environment), context);
});

afterAll(async () => {
  client.stop();
  await systemDatabase.close();
  await sandbox.stop();
});

async function choose(themeTemplate: string): Promise<void> {
  const url = `http://localhost:${sandboxPort}/control/graphql/preview`;
  await fetch(url, { method: 'POST', body: JSON.stringify({ sessionId, themeTemplate }) });
}

const GET_THEME_TEMPLATE = localGql(`
  query getThemeTemplate($eventId: ID!) {
    event(eventId: $eventId) @client { id theme @client { id themeTemplate } appConfig @client { id settings } }
  }
`);

test("the organiser's changes are shown immediately, but only while the event is open", async () => {
  const machine = getEventStateMachine(eventId);
  const templates: unknown[] = [];
  const open = () =>
    startReplicationDriver(client, context, () => ({ isInEvent: true, isInForeground: true }));

  let driver = open();
  await waitUntil(() => machine.state === 'idle');
  client
    .watchQuery({ query: GET_THEME_TEMPLATE, variables: { eventId } })
    .subscribe(({ data }) => templates.push(data?.event?.theme?.themeTemplate));
  await choose('vigor');
  await waitUntil(() => templates.at(-1) === 'vigor');

  driver.stop();
  await closeEvent(context);
  await choose('twist');
  await wait(100);
  expect(templates.at(-1)).toBe('vigor');

  driver = open();
  await waitUntil(() => machine.state === 'idle');
  await choose('calm');
  await waitUntil(() => templates.at(-1) === 'calm');
  driver.stop();
  await closeEvent(context);
});

test('after unsubscribing, the phone publishes no more markers, even if it has received none', async () => {
  const messages: unknown[] = [];
  const planner = client
    .subscribe({ query: APP_CONFIG_SUBSCRIPTION, variables: { liveConfigSessionId: sessionId } })
    .subscribe(({ data }) => messages.push(data));
  const subscribing = subscribeToLiveConfig(client, context, { sessionId }, 30_000);
  await waitUntil(async () => {
    await choose('vigor');
    return Promise.race([subscribing, wait(50)]);
  });
  (await subscribing)?.unsubscribe();
  messages.length = 0;
  await wait(1_500);
  expect(messages).toEqual([]);
  planner.unsubscribe();
});

test('subscribing fails if no configuration arrives in time', async () => {
  sandbox.faults.set('graphql', { cut: true });
  await expect(subscribeToLiveConfig(client, context, { sessionId }, 300)).rejects.toThrow(
    `Live app config subscription for session designer in event ${eventId} timed out without receiving a value`,
  );
  sandbox.faults.restoreAll();
});
