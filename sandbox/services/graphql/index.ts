/*
 * Assembles the resolver groups into one service. Each group is created once with the shared world
 * and topics, and `createEndpoint` turns the results into a schema, root fields and an HTTP
 * handler. The WebSocket server reuses that schema and those fields, so both transports run the
 * same resolvers. Actions and reports of the groups are merged into flat objects for the service.
 */
import { useServer as serveSubscriptions } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import type { Service } from '../../service';
import type { World } from '../../world';
import { createAppointmentResolvers } from './appointments';
import { createAttendeeResolvers } from './attendees';
import { createChatResolvers } from './chat';
import { createConfigurationResolvers } from './configuration';
import { createConnectionResolvers } from './connections';
import { type Caller, type CreateResolvers, createEndpoint } from './endpoint';
import { createEnrollmentResolvers } from './enrollment';
import { createExhibitorResolvers } from './exhibitors';
import { createFileResolvers } from './files';
import { createGameResolvers } from './game';
import { createLiveDisplayResolvers } from './live/liveDisplay';
import { createPollResolvers } from './live/polls';
import { createQuestionResolvers } from './live/questions';
import { createQASettingsResolvers } from './live/settings';
import { createMeResolvers } from './me';
import { createSessionResolvers } from './sessions';
import { Topics } from './topics';
import { createVideoResolvers } from './videos';

/**
 * To add fields to the service, declare them in `schemas/remote/`, write a module with their resolvers beside this
 * file, and list it here.
 */
const resolverGroups: CreateResolvers[] = [
  createAttendeeResolvers,
  createConnectionResolvers,
  createMeResolvers,
  createChatResolvers,
  createSessionResolvers,
  createEnrollmentResolvers,
  createVideoResolvers,
  createAppointmentResolvers,
  createConfigurationResolvers,
  createExhibitorResolvers,
  createFileResolvers,
  createGameResolvers,
  createQuestionResolvers,
  createQASettingsResolvers,
  createLiveDisplayResolvers,
  createPollResolvers,
];

/** The GraphQL service of the attendee website: queries and mutations over HTTP, subscriptions over WebSocket. */
export function createGraphqlService(world: World): Service {
  // The groups must share this instance, because a mutation in one group publishes to subscribers
  // that another group has registered.
  const topics = new Topics();
  // Groups keep state in their closures, so calling one twice would split it. Action and report
  // names must differ between groups, since a later group replaces an earlier entry of the same
  // name.
  const created = resolverGroups.map((createGroup) => createGroup(world, topics));
  const { schema, fields, handleRequest } = createEndpoint(world, 'remote', created);

  // Opens no port of its own; it is handed over under `sockets` for the path it serves.
  const socket = new WebSocketServer({ noServer: true });
  serveSubscriptions(
    {
      schema,
      roots: { subscription: fields },
      // Browsers can't set headers on a WebSocket, so the token comes from the connection
      // parameters.
      context: ({ connectionParams }): Caller & Record<string, unknown> => ({
        login: world.logins.find(connectionParams?.Authorization),
      }),
    },
    socket,
  );

  return {
    name: 'graphql',
    routes: { 'POST /api/graphql': handleRequest },
    sockets: { '/api/graphql': socket },
    actions: Object.assign({}, ...created.map(({ actions }) => actions)),
    reports: Object.assign({}, ...created.map(({ reports }) => reports)),
  };
}
