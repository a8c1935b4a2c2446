import {
  createServer,
  type IncomingMessage,
  type Server,
  type ServerResponse,
  STATUS_CODES,
} from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { CONTROL, createControl } from './control';
import { createDemoEvents } from './events';
import type { DemoEvent, SeedContext } from './events/types';
import { Faults } from './faults';
import { isLoopbackRequest } from './loopback';
import { createRouter } from './router';
import { HttpError, html, json, type Service, type ServiceResponse } from './service';
import { services } from './services';
import { createWorld, type World } from './world';

export interface SandboxOptions {
  /** The default, 0, selects a free port. */
  port?: number;
  events?: (context: SeedContext) => DemoEvent[];
}

export interface Sandbox {
  /** Without a trailing slash. */
  url: string;
  world: World;
  faults: Faults;
  stop(): Promise<void>;
}

/** Starts all services of the platform on one loopback port. */
export async function startSandbox({
  port = 0,
  events = createDemoEvents,
}: SandboxOptions = {}): Promise<Sandbox> {
  const server = createServer();
  // Allows only one request per connection. Tests start several sandboxes on the same port, one after the other, and
  // a connection to the previous one would fail.
  server.maxRequestsPerSocket = 1;
  await listen(server, port);
  // Uses the host name of the app's page, so that both share cookies. These don't depend on the port.
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;

  // Browsers open only six connections per host name. Pictures have their own, so that slow ones don't block requests
  // to the services.
  const pictureOrigin = url.replace('localhost', '127.0.0.1');
  const world = createWorld(url, events({ now: new Date(), origin: pictureOrigin }));
  const faults = new Faults();
  const running = services.map((createService) => createService(world));
  const control = createControl(world, running, faults);

  server.on('request', createRequestListener([...running, control], faults));
  server.on('upgrade', routeUpgrades(running, faults));
  return { url, world, faults, stop: () => stop(server, running) };
}

function listen(server: Server, port: number): Promise<void> {
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
}

function stop(server: Server, running: Service[]): Promise<void> {
  for (const { sockets = {} } of running) {
    for (const socketServer of Object.values(sockets)) {
      for (const client of socketServer.clients) client.terminate();
      socketServer.close();
    }
  }
  return new Promise((resolve, reject) => {
    server.close((error) => (error ? reject(error) : resolve()));
    server.closeAllConnections();
  });
}

function createRequestListener(running: Service[], faults: Faults) {
  const findRoute = createRouter(running);

  /** Returns undefined if a fault closes the connection without a response. */
  async function callService(
    message: IncomingMessage,
    response: ServerResponse,
  ): Promise<ServiceResponse | undefined> {
    const { method = 'GET', headers } = message;
    if (method === 'OPTIONS') return { status: 204 };
    const { pathname, searchParams: query } = readUrl(message);
    const { service, handler, params } = findRoute(method, pathname);
    if (service !== CONTROL) response.on('close', faults.watch(service, message.socket));
    const fault = service === CONTROL ? {} : faults.take(service);
    if (fault.delay) await wait(fault.delay, undefined, { ref: false });
    if (fault.cut) return undefined;
    if (fault.body !== undefined) return { ...html(fault.body), status: fault.status ?? 200 };
    if (fault.status) throw new HttpError(fault.status, { message: 'This service was told to fail.' });

    const hangUp = new AbortController();
    response.on('close', () => hangUp.abort());
    const body = await buffer(message);
    const result = await handler({ fault, params, query, headers, body, signal: hangUp.signal });
    return fault.dropsResponses ? undefined : result;
  }

  return async (message: IncomingMessage, response: ServerResponse): Promise<void> => {
    if (!isLoopbackRequest(message.headers)) {
      send(response, json({ message: 'The sandbox serves this machine only.' }, 403));
      return;
    }
    for (const [name, value] of Object.entries(headersForPages(message))) response.setHeader(name, value);
    try {
      const result = await callService(message, response);
      if (result) send(response, result);
      else message.socket.destroy();
    } catch (error) {
      // The client has closed the connection.
      if (response.destroyed) return;
      if (!(error instanceof HttpError)) console.error(`${message.method} ${message.url} failed:`, error);
      send(
        response,
        error instanceof HttpError ? json(error.body, error.status) : json({ message: String(error) }, 500),
      );
    }
  };
}

function routeUpgrades(running: Service[], faults: Faults) {
  return async (message: IncomingMessage, connection: Duplex, head: Buffer): Promise<void> => {
    const { pathname } = readUrl(message);
    const service = running.find(({ sockets = {} }) => pathname in sockets);
    const socketServer = service?.sockets?.[pathname];
    connection.on('error', () => connection.destroy());
    if (!isLoopbackRequest(message.headers)) {
      refuseUpgrade(connection, 403);
      return;
    }
    if (!service || !socketServer) {
      refuseUpgrade(connection, 404);
      return;
    }

    connection.on('close', faults.watch(service.name, connection));
    const fault = faults.take(service.name);
    if (fault.delay) await wait(fault.delay, undefined, { ref: false });
    if (fault.cut) connection.destroy();
    else if (fault.status || fault.body !== undefined) refuseUpgrade(connection, fault.status ?? 200);
    else {
      socketServer.handleUpgrade(message, connection, head, (client) => {
        socketServer.emit('connection', client, message, fault);
      });
    }
  };
}

/** Returns the request's URL without the deployment's name, since the sandbox treats both deployments alike. */
function readUrl({ url = '/' }: IncomingMessage): URL {
  return new URL(`http://localhost${url.replace(/^\/pr5[03](?=\/)/, '')}`);
}

/** Returns the headers that let the app's page, on another loopback port, read responses to requests with cookies. */
function headersForPages({ headers }: IncomingMessage): Record<string, string> {
  const { origin } = headers;
  const logHeaders = ['HttpLogRequestId', 'HttpLogPageLoadId'];
  const echoed = logHeaders.flatMap((name) => {
    const value = headers[name.toLowerCase()];
    return typeof value === 'string' ? [[name, value]] : [];
  });
  // An image is loaded without `Origin`, so its response lacks the headers below. `Vary` keeps the browser from
  // reusing it for a later `fetch`.
  if (!origin) return { ...Object.fromEntries(echoed), Vary: 'Origin' };
  return {
    ...Object.fromEntries(echoed),
    Vary: 'Origin',
    'Access-Control-Allow-Origin': origin,
    'Access-Control-Allow-Credentials': 'true',
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '',
    'Access-Control-Expose-Headers': logHeaders.join(', '),
  };
}

function send(response: ServerResponse, { status, headers, body }: ServiceResponse): void {
  response.writeHead(status, headers).end(body);
}

function refuseUpgrade(connection: Duplex, status: number): void {
  connection.end(
    `HTTP/1.1 ${status} ${STATUS_CODES[status]}\r\nConnection: close\r\nContent-Length: 0\r\n\r\n`,
  );
}

if (require.main === module) {
  startSandbox({ port: Number(process.env.SANDBOX_PORT ?? 4100) }).then(
    ({ url }) => console.log(`The sandbox is open at ${url}`),
    (error: NodeJS.ErrnoException) => {
      const isTaken = error.code === 'EADDRINUSE';
      const way = isTaken ? '. Choose another port with SANDBOX_PORT=...' : '';
      console.error(`The sandbox could not start: ${error.message}${way}`);
      process.exitCode = 1;
    },
  );
}
