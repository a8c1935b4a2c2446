import type { ApolloClient, DocumentNode, TypedDocumentNode } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { type EventContextValue, getEventContext } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import { createGraphQLClient } from '@/graphql/createGraphQLClient';
import { removeUserData } from '@/graphql/resolvers/people/removeUserData';
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { getConfig } from '@/services/settings/configuration';
import type { DemoAttendee, DemoEvent } from '../../sandbox/events/types';
import type { Login } from '../../sandbox/logins';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { openDemoEvent, removeDemoEvent } from './testDatabase';

export interface TestPhone {
  sandbox: Sandbox;
  client: ApolloClient;
  context: EventContextValue;
  /** Runs a query or mutation, and returns its data. */
  execute: <Data>(
    operation: TypedDocumentNode<Data, never>,
    variables?: object,
    headers?: Record<string, string>,
  ) => Promise<Data>;
  /** Logs the attendee in like the login screens do. */
  logIn: (attendee: DemoAttendee) => Promise<Login>;
  switchOff: () => Promise<void>;
}

/** Sets up a phone on which the event is downloaded, and starts the sandbox with its services. */
export async function openOnTestPhone(event: DemoEvent, ...others: DemoEvent[]): Promise<TestPhone> {
  const { id: eventId, environment } = event;
  const sandbox = await startSandbox({ port: sandboxPort, events: () => [event, ...others] });
  const authManager = AuthManager.getInstance();
  authManager.setUserDataRemoval(removeUserData);
  await systemDatabase.open();
  const eventDatabase = await openDemoEvent(event);
  const context = await getEventContext(environment, eventId);
  const client = createGraphQLClient(getConfig(environment), context);

  return {
    sandbox,
    client,
    context,

    async execute(operation: DocumentNode, variables = {}, headers = {}) {
      const isMutation = operation.definitions.some(
        (definition) => 'operation' in definition && definition.operation === 'mutation',
      );
      const options = { variables, context: { headers }, fetchPolicy: 'no-cache' as const };
      const { data } = isMutation
        ? await client.mutate({ mutation: operation, ...options })
        : await client.query({ query: operation, ...options });
      return data as never;
    },

    async logIn(attendee) {
      const login = sandbox.world.logins.start(event, attendee);
      const { bearerToken, refreshToken, csrfToken } = login;
      const tokens = { bearerToken, bearerTokenTTL: 3600, refreshToken, refreshTokenTTL: 86_400, csrfToken };
      await authManager.saveLogin(eventId, environment, attendee.id, tokens, () =>
        eventDatabase.updateDocument('UserData', eventId, {
          id: eventId,
          attendeeId: attendee.id,
          roles: attendee.roles,
        }),
      );
      return login;
    },

    async switchOff() {
      client.stop();
      await authManager.deleteAccessToken(eventId, environment);
      await removeDemoEvent(eventDatabase);
      await systemDatabase.close();
      await sandbox.stop();
    },
  };
}
