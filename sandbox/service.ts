import type { IncomingHttpHeaders } from 'node:http';
import type { WebSocketServer } from 'ws';
import type { Fault } from './faults';
import type { World } from './world';

/**
 * A service of the platform. Its module is in `services/`, and `services/index.ts` lists it.
 *
 * Paths don't include the deployment: "/pr50/tarnel/v1/log", "/pr53/tarnel/v1/log" and "/tarnel/v1/log" all match the
 * route "POST /tarnel/v1/log".
 */
export interface Service {
  /** The service's name in the control interface. */
  name: string;
  /**
   * Handlers by method and path, as in `GET /tarnel/v1/events/search/:eventId`. A final `*` matches the rest of the
   * path.
   */
  routes?: Record<string, Handler>;
  /**
   * WebSocket servers by path. They need the option `noServer: true`, since the sandbox passes them the upgrade
   * requests.
   */
  sockets?: Record<string, WebSocketServer>;
  /**
   * What developers and tests can trigger in the service: with a form on the control page, or with
   * `POST /control/<service>/<action>` and the fields as JSON.
   */
  actions?: Record<string, ServiceAction>;
  /** What has happened in the service. `GET /control/<service>/<report>` returns it. */
  reports?: Record<string, () => unknown>;
}

export type CreateService = (world: World) => Service;

export interface ServiceAction {
  label: string;
  /** An example or a hint for each field, by the field's name. */
  fields: Record<string, string>;
  /** Runs the action. The returned value is the response's JSON. */
  run(input: Record<string, unknown>): unknown;
}

export type Handler = (request: ServiceRequest) => ServiceResponse | Promise<ServiceResponse>;

export interface ServiceRequest {
  /**
   * The service's active fault. The sandbox itself applies the kinds that all services have in common, such as `delay`
   * and `status`. The service applies its own kinds, such as `feedEndsAfter`.
   */
  fault: Fault;
  /** The path's named segments, decoded. "rest" is what the final `*` has matched. */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: Buffer;
  /** Aborted when the client closes the connection. */
  signal: AbortSignal;
}

export interface ServiceResponse {
  status: number;
  headers?: Record<string, string>;
  body?: string | Buffer;
}

/** Thrown by handlers and actions to respond with this status and body. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly body: object = {},
  ) {
    super(`Refused with ${status}: ${JSON.stringify(body)}`);
  }
}

export function json(value: unknown, status = 200): ServiceResponse {
  return { status, headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(value) };
}

export function html(body: string): ServiceResponse {
  return { status: 200, headers: { 'Content-Type': 'text/html; charset=utf-8' }, body };
}

/** Returns the request's JSON body. Its fields aren't validated, so each of them may be missing. */
export function readJson<Body extends object>(request: ServiceRequest): Partial<Body> {
  const refusal = new HttpError(400, { message: 'The body is not a JSON record.' });
  let value: unknown;
  try {
    value = JSON.parse(request.body.toString('utf8'));
  } catch {
    throw refusal;
  }
  if (!value || typeof value !== 'object') throw refusal;
  return value;
}
