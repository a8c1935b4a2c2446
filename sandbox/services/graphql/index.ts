import { useServer as serveSubscriptions } from 'graphql-ws/use/ws';
import { WebSocketServer } from 'ws';
import type { Service } from '../../service';
import type { World } from '../../world';
import { createAppointmentArea } from './appointments';
import { createAttendeeArea } from './attendees';
import { createChatArea } from './chat';
import { createConfigurationArea } from './configuration';
import { createConnectionArea } from './connections';
import { type Caller, type CreateArea, createEndpoint } from './endpoint';
import { createEnrollmentArea } from './enrollment';
import { createExhibitorArea } from './exhibitors';
import { createFileArea } from './files';
import { createGameArea } from './game';
import { createLiveDisplayArea } from './live/liveDisplay';
import { createPollArea } from './live/polls';
import { createQuestionArea } from './live/questions';
import { createQASettingsArea } from './live/settings';
import { createMeArea } from './me';
import { createSessionArea } from './sessions';
import { Topics } from './topics';
import { createVideoArea } from './videos';

/** To let the service answer more, declare it in `schemas/remote/`, write an area beside these and name it here. */
const areas: CreateArea[] = [
  createAttendeeArea,
  createConnectionArea,
  createMeArea,
  createChatArea,
  createSessionArea,
  createEnrollmentArea,
  createVideoArea,
  createAppointmentArea,
  createConfigurationArea,
  createExhibitorArea,
  createFileArea,
  createGameArea,
  createQuestionArea,
  createQASettingsArea,
  createLiveDisplayArea,
  createPollArea,
];

/** The attendee web product's GraphQL service: over HTTP, and subscriptions over WebSocket. */
export function createGraphql(world: World): Service {
  const topics = new Topics();
  const created = areas.map((createArea) => createArea(world, topics));
  const { schema, fields, answer } = createEndpoint(world, 'remote', created);

  const socket = new WebSocketServer({ noServer: true });
  serveSubscriptions(
    {
      schema,
      roots: { subscription: fields },
      context: ({ connectionParams }): Caller & Record<string, unknown> => ({
        login: world.logins.find(connectionParams?.Authorization),
      }),
    },
    socket,
  );

  return {
    name: 'graphql',
    routes: { 'POST /api/graphql': answer },
    sockets: { '/api/graphql': socket },
    actions: Object.assign({}, ...created.map(({ actions }) => actions)),
    reports: Object.assign({}, ...created.map(({ reports }) => reports)),
  };
}
