/*
 * Drives the login service over HTTP, as the app would, and reads the mailed codes through the
 * sandbox's control routes. The helpers follow the order of a login: `authorize` opens an
 * authorization, `askForCode` has a code mailed for it, and `exchange` trades the resulting
 * `authCode` for tokens. Each test starts its own sandbox, because lock counts, mails and magic
 * links are kept in the service's memory.
 */
import { type Sandbox, startSandbox } from '../server';
import { ada, createTestEvent } from '../testEvent';

// A code verifier, and the challenge that released versions of the app compute from it.
const codeVerifier = 'a'.repeat(64);
/**
 * Belongs to `codeVerifier`: change one without the other, and every exchange is refused.
 */
const codeChallenge =
  'ZmZlMDU0ZmU3YWUwY2I2ZGM2NWMzYWY5YjYxZDUyMDlmNDM5ODUxZGI0M2QwYmE1OTk3MzM3ZGYxNTQ2NjhlYg==';
const redirectUrl = 'https://sign-on.example/redirect';
const event = createTestEvent();

let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox({ events: () => [event] });
});
afterEach(() => sandbox.stop());

/**
 * Returns the HTTP status and the fields of the JSON answer in one object, so that a test can
 * match both at once.
 */
async function call(method: string, path: string, body?: object, token = '') {
  const response = await fetch(`${sandbox.url}/pr50/attendee-login/v1/${path}`, {
    method,
    headers: { Authorization: `bearer ${token}` },
    body: body && JSON.stringify(body),
  });
  return { status: response.status, ...(await response.json()) };
}

/**
 * The entries of `magicLink` become further query parameters. Without them, the answer has no
 * `authCode`.
 */
async function authorize(magicLink: Record<string, string> = {}) {
  const query = new URLSearchParams({
    environment: 'production',
    redirectUri: redirectUrl,
    codeChallengeMethod: 'S256',
    responseType: 'code',
    codeChallenge,
    eventId: event.id,
    state: 'some-state',
    clientId: '3413',
    ...magicLink,
  });
  const response = await call('GET', `oauth2/authorize-no-redirect?${query}`);
  return { ...response, authorizationId: new URL(response.redirectUrl).searchParams.get('authorizationId') };
}

/**
 * The newest mail comes first in the report. If the account is locked, no mail is added, so `code`
 * is then the one from an earlier mail.
 */
async function askForCode(person = ada) {
  const { authorizationId } = await authorize();
  const { firstName, lastName, email } = person;
  const { status } = await call('POST', 'oauth2/login', { firstName, lastName, email, authorizationId });
  const [mail] = await (await fetch(`${sandbox.url}/control/login/mails`)).json();
  return { status, authorizationId, code: mail.code };
}

const exchange = (authCode: string, verifier = codeVerifier) =>
  call('POST', 'oauth2/token', { authCode, clientId: 3413, redirectUrl, codeVerifier: verifier });

const extend = (refreshToken: string) => call('POST', `events/${event.id}/login/extend`, { refreshToken });

test('an attendee logs in with a mailed code, extends the login, and logs out', async () => {
  const { authorizationId, code } = await askForCode();
  const verified = await call('POST', 'oauth2/verify', { authorizationId, code });
  expect(verified).toMatchObject({ state: 'some-state', redirectUrl });
  expect(await call('POST', 'oauth2/verify', { authorizationId, code })).toMatchObject({ status: 401 });
  // A failed exchange doesn't use up the code, so the next one, with the right verifier, succeeds.
  expect(await exchange(verified.authCode, 'another verifier')).toMatchObject({ status: 400 });
  const login = await exchange(verified.authCode);
  expect(login).toMatchObject({ id: 'ada', bearerTokenTTL: 3600, csrfToken: expect.any(String) });
  expect(await exchange(verified.authCode)).toMatchObject({ status: 400 });

  const tryToken = (token: string) => call('POST', 'oneTimeAccessToken', undefined, token);
  expect(await tryToken(login.bearerToken)).toMatchObject({ status: 200 });
  // This ends the access token, but not the login: the refresh token still works below.
  await fetch(`${sandbox.url}/control/login/expire-token`, { method: 'POST', body: '{"attendeeId":"ada"}' });
  expect(await tryToken(login.bearerToken)).toMatchObject({ status: 401 });

  const extended = await extend(login.refreshToken);
  expect(await tryToken(extended.bearerToken)).toMatchObject({ status: 200 });
  // Extending a login replaces its refresh token, so the former one is refused.
  expect(await extend(login.refreshToken)).toMatchObject({ status: 401 });

  await call('DELETE', `events/${event.id}/login`, undefined, extended.bearerToken);
  expect(await tryToken(extended.bearerToken)).toMatchObject({ status: 401 });
  expect(await extend(extended.refreshToken)).toMatchObject({ status: 401 });
});

test('the account is locked after five wrong codes', async () => {
  const { authorizationId, code } = await askForCode();
  const statuses: number[] = [];
  for (let attempt = 0; attempt < 6; attempt++) {
    statuses.push((await call('POST', 'oauth2/verify', { authorizationId, code: 'wrong!' })).status);
  }
  // The first five attempts find 0 to 4 earlier failures and get a 401. The sixth finds 5, and
  // gets a 423.
  expect(statuses).toEqual([401, 401, 401, 401, 401, 423]);
  // The lock is checked before the code, so even the right code is refused.
  expect(await call('POST', 'oauth2/verify', { authorizationId, code })).toMatchObject({ status: 423 });
  expect(await askForCode()).toMatchObject({ status: 423 });
});

test('only attendees of the event get a code', async () => {
  const stranger = await askForCode({ ...ada, email: 'stranger@example.com' });
  expect(stranger).toMatchObject({ status: 200, code: undefined });
  // `JSON.stringify` drops the undefined code. The service has no mailed code for a stranger
  // either, and must not take the two missing values for a match.
  expect(
    await call('POST', 'oauth2/verify', { authorizationId: stranger.authorizationId, code: undefined }),
  ).toMatchObject({ status: 401 });
});

test('a magic link can be used only once', async () => {
  const response = await fetch(`${sandbox.url}/control/login/magic-link`, {
    method: 'POST',
    body: JSON.stringify({ eventId: event.id, attendeeId: 'ada' }),
  });
  const link = await response.json();
  const { authCode } = await authorize(link);
  expect(await exchange(authCode)).toMatchObject({ id: 'ada' });
  // The used link is ignored rather than refused: the request still opens an authorization, but
  // without a code.
  expect((await authorize(link)).authCode).toBeUndefined();
});
