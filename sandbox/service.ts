import type { IncomingHttpHeaders } from 'node:http';
import type { WebSocketServer } from 'ws';
import type { Fault } from './faults';
import type { World } from './world';

/**
 * One service of the platform. A module in `services/` makes it, `services/index.ts` lists it.
 *
 * Paths are written without the deployment: "/pr50/tarnel/v1/log", "/pr53/tarnel/v1/log" and "/tarnel/v1/log"
 * all reach the route "POST /tarnel/v1/log".
 */
export interface Service {
  /** What the control interface calls it. */
  name: string;
  /** By method and path, as in `GET /tarnel/v1/events/search/:eventId`. A last `*` takes the rest of the path. */
  routes?: Record<string, Handler>;
  /** By path. Each server is made with `noServer: true`; the sandbox hands it the upgrades of its path. */
  sockets?: Record<string, WebSocketServer>;
  /**
   * What people and tests can make happen here: a form on the control page, and
   * `POST /control/<service>/<action>` with the fields as a JSON record.
   */
  actions?: Record<string, ServiceAction>;
  /** What has happened here, for `GET /control/<service>/<report>`. */
  reports?: Record<string, () => unknown>;
}

export type CreateService = (world: World) => Service;

export interface ServiceAction {
  label: string;
  /** The names of the fields, each with an example or a hint. */
  fields: Record<string, string>;
  /** What it returns is the answer's JSON. */
  run(input: Record<string, unknown>): unknown;
}

export type Handler = (request: ServiceRequest) => ServiceResponse | Promise<ServiceResponse>;

export interface ServiceRequest {
  /** For the kinds of trouble that only the service itself can make. */
  fault: Fault;
  /** The named segments of the route's path, decoded; the rest that `*` took is called "rest". */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: Buffer;
  /** Aborted when the caller hangs up. */
  signal: AbortSignal;
}

export interface ServiceResponse {
  status: number;
  headers?: Record<string, string>;
  body?: string | Buffer;
}

/** Thrown by handlers and actions: the caller gets this status and body. */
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

/** The request's JSON record. What it holds is the caller's word: every field may be missing. */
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
