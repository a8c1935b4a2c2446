/*
 * Implements a login in two steps, with all state in memory. `authorize` opens an authorization,
 * which then gets an `authCode` in one of three ways: from a mailed code that `verifyCode`
 * accepts, from a choice on the sign-on page, or at once from a magic link. `exchangeCode` trades
 * that code for tokens and deletes the authorization. From then on, `world.logins` keeps the
 * login, and the routes to extend or end it work on that alone.
 */
import { createHash, randomBytes, randomInt, randomUUID } from 'node:crypto';
import type { DemoAttendee, DemoEvent } from '../events/types';
import { describeTokens } from '../logins';
import { escapeHtml } from '../markup';
import { HttpError, html, json, readJson, type Service, type ServiceRequest } from '../service';
import { getAttendee, getEvent, type World } from '../world';

const APP_CLIENT_ID = 3413;
/**
 * The fifth wrong code still gets a 401. It fills the count, so that the next request gets a 423.
 */
const MAX_WRONG_CODES = 5;
/**
 * A URL of the app that `npm start` serves. In a browser, the app handles this path like a link of the Branch
 * service.
 */
const APP_LINK = `http://localhost:${process.env.APP_PORT ?? 8081}/link`;

/** An attempt to log in, from the app's first request until it exchanges its code for tokens. */
interface Authorization {
  id: string;
  event: DemoEvent;
  /**
   * Checked at the exchange against the hash of the app's verifier, so that only the client that
   * began the login can finish it.
   */
  codeChallenge: string;
  redirectUri: string;
  state: string;
  /**
   * Set once somebody is identified. It stays undefined after a request for a code by a person who
   * isn't at the event.
   */
  attendee?: DemoAttendee;
  /** The code in the mail. Valid once. */
  mailedCode?: string;
  /** The code that the app exchanges for tokens. Valid once. */
  authCode?: string;
}

interface Mail {
  sentAt: string;
  to: string;
  event: string;
  text: string;
  code?: string;
  link?: string;
}

interface MagicLink {
  magicTokenId: string;
  magicTokenVerificationId: string;
  event: DemoEvent;
  attendee: DemoAttendee;
}

/** Logs attendees in to an event: with a mailed code, on the single sign-on page, or with a magic link. */
export function createLoginService(world: World): Service {
  const { logins } = world;
  // By `id`. A successful exchange removes the entry.
  const authorizations = new Map<string, Authorization>();
  // Failures by attendee ID, not by authorization, so neither a new authorization nor a new code
  // resets the count. The right code or the `unlock` action does.
  const wrongCodes = new Map<string, number>();
  const mails: Mail[] = [];
  let magicLinks: MagicLink[] = [];

  function getAuthorization(id: unknown): Authorization {
    const authorization = authorizations.get(String(id));
    if (!authorization) throw new HttpError(404, { message: 'There is no such authorization.' });
    return authorization;
  }

  // Every way to log in ends here. A second call replaces the code, so only the latest one can be
  // exchanged.
  function grant(authorization: Authorization, attendee: DemoAttendee): string {
    authorization.attendee = attendee;
    authorization.authCode = randomBytes(16).toString('hex');
    return authorization.authCode;
  }

  // Lets an unknown person pass, since there is no account to lock.
  function refuseLocked(attendee: DemoAttendee | undefined): void {
    if (attendee && (wrongCodes.get(attendee.id) ?? 0) >= MAX_WRONG_CODES) {
      throw new HttpError(423, { message: 'The account is locked.' });
    }
  }

  function authorize({ query }: ServiceRequest) {
    const parameter = (name: string) => query.get(name) ?? '';
    const event = getEvent(world, query.get('eventId'), query.get('environment'));
    const isKnownForm = parameter('responseType') === 'code' && parameter('codeChallengeMethod') === 'S256';
    // A missing client ID becomes an empty string and then 0, so it is refused like a wrong one.
    if (!isKnownForm || !parameter('codeChallenge') || Number(parameter('clientId')) !== APP_CLIENT_ID) {
      throw new HttpError(400, { message: 'The authorization request is not complete.' });
    }
    const authorization: Authorization = {
      id: randomUUID(),
      event,
      codeChallenge: parameter('codeChallenge'),
      redirectUri: parameter('redirectUri'),
      state: parameter('state'),
    };
    authorizations.set(authorization.id, authorization);

    // Without a magic link, both parameters are empty strings, which equal no UUID. Events are
    // compared by identity, so `getEvent` must return the same object as when the link was mailed.
    const magicLink = magicLinks.find(
      (link) =>
        link.event === event &&
        link.magicTokenId === parameter('magicTokenId') &&
        link.magicTokenVerificationId === parameter('magicTokenVerificationId'),
    );
    // Removes the link at its first use. If none was found, this keeps the whole list.
    magicLinks = magicLinks.filter((link) => link !== magicLink);
    return json({
      redirectUrl: `${world.origin}/attendee-login/sign-on?authorizationId=${authorization.id}`,
      authCode: magicLink && grant(authorization, magicLink.attendee),
    });
  }

  // Returns the IDs as well as mailing them, so whoever runs the action can use the link without
  // reading the mail.
  function mailMagicLink(event: DemoEvent, attendee: DemoAttendee) {
    const ids = { magicTokenId: randomUUID(), magicTokenVerificationId: randomUUID() };
    magicLinks.push({ ...ids, event, attendee });
    const { environment, id: eventId, summary } = event;
    const link = withQuery(APP_LINK, { '~feature': 'login', environment, eventId, ...ids });
    const sentAt = new Date().toISOString();
    mails.unshift({ sentAt, to: attendee.email, event: summary.title, text: 'Log in with this link', link });
    return { ...ids, link };
  }

  /** Mails a login code. The response doesn't reveal whether the event has such an attendee. */
  function mailCode(request: ServiceRequest) {
    const form = readJson<LoginForm>(request);
    const authorization = getAuthorization(form.authorizationId);
    // All three fields must match, but case and surrounding spaces don't count.
    const attendee = authorization.event.attendees.find(
      ({ email, firstName, lastName }) =>
        isSame(email, form.email) && isSame(firstName, form.firstName) && isSame(lastName, form.lastName),
    );
    // Must come before the changes below: a locked attendee gets neither a new code nor a mail.
    refuseLocked(attendee);
    authorization.attendee = attendee;
    // The number is between 0 and 999999, and is padded to six digits: 42 becomes "000042". A new
    // request replaces the former code, and a stranger's request clears it.
    authorization.mailedCode = attendee && String(randomInt(1_000_000)).padStart(6, '0');
    // Adds the mail at the front, since readers of the report expect the newest first. A
    // stranger's request is listed too, with the reason why no code was sent.
    mails.unshift({
      sentAt: new Date().toISOString(),
      to: form.email ?? '',
      event: authorization.event.summary.title,
      text: attendee ? 'Your login code' : 'Not sent: nobody at this event has this name and address.',
      code: authorization.mailedCode,
    });
    return json({ authorizationId: authorization.id });
  }

  function verifyCode(request: ServiceRequest) {
    const { authorizationId, code } = readJson<{ authorizationId: string; code: string }>(request);
    const authorization = getAuthorization(authorizationId);
    const { attendee, mailedCode, state, redirectUri } = authorization;
    refuseLocked(attendee);
    // `mailedCode` is undefined for strangers and after its use. Without the check for that, a
    // request that omits the code would match it.
    if (!attendee || !mailedCode || code !== mailedCode) {
      // Sending a code again after its use counts as a failure, too.
      if (attendee) wrongCodes.set(attendee.id, (wrongCodes.get(attendee.id) ?? 0) + 1);
      throw new HttpError(401, { message: 'This is not the code.' });
    }
    wrongCodes.delete(attendee.id);
    authorization.mailedCode = undefined;
    return json({ authCode: grant(authorization, attendee), state, redirectUrl: redirectUri });
  }

  function exchangeCode(request: ServiceRequest) {
    const { authCode, clientId, redirectUrl, codeVerifier } = readJson<TokenForm>(request);
    // Many authorizations have no `authCode` yet. The check for an empty one keeps a request
    // without a code from finding them.
    const authorization = [...authorizations.values()].find(
      (candidate) => authCode && candidate.authCode === authCode,
    );
    const { attendee, event } = authorization ?? {};
    // All failures get the same answer and leave the authorization as it is, so the app can try
    // again with the right values.
    if (
      !attendee ||
      !event ||
      Number(clientId) !== APP_CLIENT_ID ||
      redirectUrl !== authorization?.redirectUri ||
      challengeOf(codeVerifier) !== authorization?.codeChallenge
    ) {
      throw new HttpError(400, { error: 'invalid_grant' });
    }
    // Deleting the whole authorization is what makes `authCode` valid only once.
    authorizations.delete(authorization.id);
    const login = logins.start(event, attendee);
    return json({ id: attendee.id, ...describeTokens(login), roles: attendee.roles ?? {} });
  }

  /**
   * Serves the login page of events with single sign-on. The app shows it in a web view, which intercepts the
   * redirect at the end.
   */
  function showSignOn({ query }: ServiceRequest) {
    const { id, event, redirectUri } = getAuthorization(query.get('authorizationId'));
    const people = event.attendees.map((attendee) =>
      choice(`${attendee.firstName} ${attendee.lastName}`, `/attendee-login/sign-on/${id}/${attendee.id}`),
    );
    // Leads back to the app with a `requestId`, but without a code, so nobody is logged in.
    const stranger = choice('Somebody else', withQuery(redirectUri, { requestId: id }));
    return html(signOnPage(`Who are you at ${event.summary.title}?`, [...people, stranger]));
  }

  /**
   * Returns a page with a link instead of a redirect. In a browser, unlike on a phone, the app only notices redirects
   * to pages that the browser can load.
   */
  function signOn({ params }: ServiceRequest) {
    const authorization = getAuthorization(params.authorizationId);
    const attendee = getAttendee(authorization.event, params.attendeeId);
    const { redirectUri, state } = authorization;
    // The code is granted when this page is served, not when its link is followed. Loading the
    // page again makes the link on the former page useless.
    const redirect = withQuery(redirectUri, { code: grant(authorization, attendee), state });
    return html(signOnPage(`Welcome, ${attendee.firstName}`, [choice('Continue to the app', redirect)]));
  }

  return {
    name: 'login',
    routes: {
      'GET /attendee-login/v1/oauth2/authorize-no-redirect': authorize,
      'POST /attendee-login/v1/oauth2/login': mailCode,
      'POST /attendee-login/v1/oauth2/verify': verifyCode,
      'POST /attendee-login/v1/oauth2/token': exchangeCode,
      'POST /attendee-login/v1/events/:eventId/login/extend': (request) => {
        // Needs no access token, so a login can be extended after that has expired. The answer
        // carries a new refresh token, which the app must use next time.
        const { refreshToken } = readJson<{ refreshToken: string }>(request);
        const login = logins.extend(request.params.eventId, refreshToken);
        if (!login) throw new HttpError(401, { message: 'The login has ended.' });
        return json(describeTokens(login));
      },
      'DELETE /attendee-login/v1/events/:eventId/login': (request) => {
        logins.end(logins.require(request));
        return json({});
      },
      'POST /attendee-login/v1/oneTimeAccessToken': (request) => {
        // Called only for its check: it throws if the request has no valid access token.
        logins.require(request);
        return json({ oneTimeUseCode: randomUUID() });
      },
      'GET /attendee-login/sign-on': showSignOn,
      'GET /attendee-login/sign-on/:authorizationId/:attendeeId': signOn,
      'GET /attendee-login/error': () =>
        html(signOnPage('You could not be logged in. Perhaps you are not registered for this event.')),
    },

    actions: {
      'expire-token': {
        label: 'Expire access tokens',
        fields: { attendeeId: 'whose' },
        // The refresh tokens stay valid, which lets a tester watch the app extend its login.
        run: ({ attendeeId }) => logins.expireTokens(attendeeId),
      },
      'end-login': {
        label: 'End logins',
        fields: { attendeeId: 'whose: the login service then refuses to extend them' },
        run: ({ attendeeId }) => {
          for (const login of logins.of(attendeeId)) logins.end(login);
        },
      },
      unlock: {
        label: 'Unlock an account',
        fields: { attendeeId: 'whose' },
        run: ({ attendeeId }) => {
          wrongCodes.delete(String(attendeeId));
        },
      },
      'magic-link': {
        label: 'Mail a magic link',
        fields: { eventId: 'the event', attendeeId: 'for whom' },
        run: ({ eventId, attendeeId }) => {
          const event = getEvent(world, eventId);
          return mailMagicLink(event, getAttendee(event, attendeeId));
        },
      },
    },
    reports: { mails: () => mails },
  };
}

interface LoginForm {
  firstName: string;
  lastName: string;
  email: string;
  authorizationId: string;
}

interface TokenForm {
  authCode: string;
  clientId: number;
  redirectUrl: string;
  codeVerifier: string;
}

/** Released versions of the app send the digest's hexadecimal text as Base64. */
function challengeOf(verifier = ''): string {
  // The digest's 32 bytes become 64 hexadecimal digits, and these become 88 Base64 characters. The
  // usual S256 method encodes the bytes directly, which gives 43. A missing verifier is hashed as
  // empty text, and so fails the comparison instead of throwing.
  return Buffer.from(createHash('sha256').update(verifier).digest('hex')).toString('base64');
}

function isSame(one: string, other = ''): boolean {
  // A field missing from the form counts as empty.
  return one.trim().toLowerCase() === other.trim().toLowerCase();
}

function withQuery(url: string, query: Record<string, string>): string {
  // Always adds a question mark, so `url` must not have a query yet.
  return `${url}?${new URLSearchParams(query)}`;
}

function choice(label: string, url: string): string {
  return `<li><a href="${escapeHtml(url)}">${escapeHtml(label)}</a></li>`;
}

/**
 * Escapes only the title. The choices are inserted as markup, so they must come from `choice`.
 */
function signOnPage(title: string, choices: string[] = []): string {
  return `<!doctype html><meta name="viewport" content="width=device-width"><title>Sign on</title>
    <style>body { font: 18px/1.5 system-ui; margin: 2rem } li { margin: .7rem 0 }</style>
    <h1>${escapeHtml(title)}</h1><ul>${choices.join('')}</ul>`;
}
