import { ApolloLink } from '@apollo/client';
import { BaseHttpLink } from '@apollo/client/link/http';
import { GraphQLWsLink } from '@apollo/client/link/subscriptions';
import { OperationTypeNode } from 'graphql';
import { type Client, createClient, TerminatedCloseEvent } from 'graphql-ws';
import { AuthManager } from '@/account/authManager';
import type { EventContextValue } from '@/database/eventDatabase';
import { spreadPause } from '@/platform/network/spreadPause';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { fetchInTime } from '@/services/http';
import type { EnvironmentConfig } from '@/services/settings/configuration';
import { wait } from '@/services/wait';

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 10_000;
/** The client's own limit begins only once the socket is open. */
export const LONGEST_CONNECTING = 15_000;

const pauseBeforeReconnecting = (retries: number): Promise<void> =>
  wait(spreadPause(Math.min(FIRST_PAUSE * 2 ** retries, LONGEST_PAUSE)));

const toSocketAddress = (uri: string): string =>
  uri.replace('https://', 'wss://').replace('http://', 'ws://');

/** Opens with the first subscription, and again after every drop for as long as there are any. */
function createSocket({ graphql }: EnvironmentConfig, context?: EventContextValue): Client {
  let stopFollowingLogin: (() => void) | undefined;
  let connecting: ReturnType<typeof setTimeout> | undefined;
  // The service knows the attendee from the moment of connecting, so each login needs a new connection.
  const followLogin = () =>
    broadcaster.subscribe(broadcastEvents.LOGIN_CHANGED, ({ eventId }: { eventId: string }) => {
      if (eventId === context?.eventId) socket.terminate();
    });

  const socket = createClient({
    url: toSocketAddress(graphql.uri),
    connectionParams: async () =>
      context?.eventId ? AuthManager.getInstance().getTokenHeaders(context.eventId, context.environment) : {},
    // Without traffic a phone that has changed networks doesn't notice that the connection is gone.
    keepAlive: 20_000,
    retryAttempts: Number.POSITIVE_INFINITY,
    retryWait: pauseBeforeReconnecting,
    // An error of our own, such as a failing token lookup, goes to the subscriber.
    shouldRetry: (failure) => !(failure instanceof Error) || failure instanceof TerminatedCloseEvent,
    on: {
      connecting: () => {
        clearTimeout(connecting);
        stopFollowingLogin?.();
        stopFollowingLogin = followLogin();
        connecting = setTimeout(() => socket.terminate(), LONGEST_CONNECTING);
      },
      // Subscriptions go on without noticing a drop, but what was sent meanwhile has not reached them.
      connected: (_socket, _payload, wasRetry) => {
        clearTimeout(connecting);
        if (wasRetry) broadcaster.send(broadcastEvents.SUBSCRIPTIONS_RECONNECTED);
      },
      closed: () => {
        clearTimeout(connecting);
        stopFollowingLogin?.();
      },
    },
  });
  return socket;
}

/** Made with the first subscription. The app-wide client may never see one. */
function getSocketLink(config: EnvironmentConfig, context?: EventContextValue): ApolloLink {
  let link: GraphQLWsLink | undefined;
  return new ApolloLink((operation) => {
    link ??= new GraphQLWsLink(createSocket(config, context));
    return link.request(operation);
  });
}

export const getTransportLink = (
  context: EventContextValue | undefined,
  config: EnvironmentConfig,
): ApolloLink =>
  ApolloLink.split(
    ({ operationType }) => operationType === OperationTypeNode.SUBSCRIPTION,
    getSocketLink(config, context),
    new BaseHttpLink({ uri: config.graphql.uri, fetch: fetchInTime }),
  );
