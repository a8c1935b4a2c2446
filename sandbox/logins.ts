import { randomBytes } from 'node:crypto';
import type { DemoAttendee, DemoEvent } from './events/types';
import { HttpError, type ServiceRequest } from './service';

const TOKEN_LIFETIME_SECONDS = 60 * 60;
const LOGIN_LIFETIME_SECONDS = 30 * 24 * 60 * 60;

/** An attendee's login to one event. */
export interface Login {
  event: DemoEvent;
  attendee: DemoAttendee;
  bearerToken: string;
  csrfToken: string;
  refreshToken: string;
  tokenEnds: number;
  loginEnds: number;
}

export class Logins {
  /** The access token of an organiser who previews an event in the app before it is published. */
  readonly plannerToken = randomBytes(24).toString('base64url');
  private logins: Login[] = [];

  start(event: DemoEvent, attendee: DemoAttendee): Login {
    const login = { event, attendee, ...newTokens() };
    this.logins.push(login);
    return login;
  }

  /**
   * Returns the login for an `Authorization` header or connection parameter. "Bearer" may be in upper or lower case.
   */
  find(authorization: unknown): Login | undefined {
    const token = readToken(authorization);
    return this.logins.find((login) => login.bearerToken === token && login.tokenEnds > Date.now());
  }

  /** Returns the request's login. Throws a 401 if there is none, or if the path names another event. */
  require(request: ServiceRequest): Login {
    const login = this.find(request.headers.authorization);
    const { eventId } = request.params;
    if (!login || (eventId && login.event.id !== eventId))
      throw new HttpError(401, { message: 'Unauthorized' });
    return login;
  }

  requirePlanner({ headers }: ServiceRequest): void {
    if (readToken(headers.authorization) !== this.plannerToken)
      throw new HttpError(401, { message: 'Unauthorized' });
  }

  /** Replaces the tokens of a login that hasn't expired. The old tokens become invalid. */
  extend(eventId: string | undefined, refreshToken: unknown): Login | undefined {
    const login = this.logins.find(
      (candidate) =>
        candidate.event.id === eventId &&
        candidate.refreshToken === refreshToken &&
        candidate.loginEnds > Date.now(),
    );
    return login && Object.assign(login, newTokens());
  }

  end(login: Login): void {
    this.logins = this.logins.filter((candidate) => candidate !== login);
  }

  /** Invalidates the attendee's access tokens. Their logins can still be extended. */
  expireTokens(attendeeId: unknown): void {
    for (const login of this.of(attendeeId)) login.tokenEnds = Date.now();
  }

  of(attendeeId: unknown): Login[] {
    return this.logins.filter((login) => login.attendee.id === attendeeId);
  }
}

function readToken(authorization: unknown): string | undefined {
  return typeof authorization === 'string' ? /^bearer +(\S+)$/i.exec(authorization)?.[1] : undefined;
}

export function describeTokens({ bearerToken, csrfToken, refreshToken }: Login) {
  return {
    bearerToken,
    bearerTokenTTL: TOKEN_LIFETIME_SECONDS,
    refreshToken,
    refreshTokenTTL: LOGIN_LIFETIME_SECONDS,
    csrfToken,
  };
}

function newTokens() {
  return {
    bearerToken: randomBytes(24).toString('base64url'),
    csrfToken: randomBytes(12).toString('base64url'),
    refreshToken: randomBytes(24).toString('base64url'),
    tokenEnds: Date.now() + TOKEN_LIFETIME_SECONDS * 1000,
    loginEnds: Date.now() + LOGIN_LIFETIME_SECONDS * 1000,
  };
}
