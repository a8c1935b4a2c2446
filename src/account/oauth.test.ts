/*
 * Plays a login by emailed code against a sandbox server, and checks the secrets that such a login
 * starts with. The first test acts as the login page itself, by posting the attendee's data and
 * then the code from the mail.
 */
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { getConfig } from '@/services/settings/configuration';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { fetchToken, generateOAuth2Params, oAuthLogin } from './oauth';

const event = createTestEvent();
let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox({ port: sandboxPort, events: () => [event] });
});
afterAll(() => sandbox.stop());

async function requestJson(path: string, body?: object) {
  // Without a body, `JSON.stringify` returns undefined, which `fetch` accepts for a GET request.
  const response = await fetch(path, { method: body ? 'POST' : 'GET', body: JSON.stringify(body) });
  return response.json();
}

test('an emailed code leads to a token only with the code verifier of the same attempt', async () => {
  const login = `${getConfig('production').tarnelLoginService.url}/oauth2`;
  const { redirectUrl = '', codeVerifier } = await oAuthLogin(event.id, 'production');
  const authorizationId = new URL(redirectUrl).searchParams.get('authorizationId');
  await requestJson(`${login}/login`, { ...ada, authorizationId });
  const [mail] = await requestJson(`${sandbox.url}/control/login/mails`);
  const { authCode } = await requestJson(`${login}/verify`, { authorizationId, code: mail.code });

  // The wrong verifier comes first, so this also shows that a refused exchange doesn't use up the
  // code.
  await expect(fetchToken(authCode, `${codeVerifier}x`, 'production')).rejects.toMatchObject({
    name: 'OauthError',
    message: 'Error fetching bearer token',
  });
  await expect(fetchToken(authCode, codeVerifier, 'production')).resolves.toMatchObject({
    id: 'ada',
    bearerToken: expect.any(String),
  });
});

test('every login attempt has its own secrets, in the format that the login service expects', async () => {
  const [one, other] = await Promise.all([generateOAuth2Params(), generateOAuth2Params()]);
  expect(one.codeVerifier).not.toBe(other.codeVerifier);
  expect(one.state).toMatch(/^[\w\-.~]{16}$/);
  expect(one.codeVerifier).toHaveLength(64);
  // Decoding the Base64 gives the SHA-256 digest as hexadecimal text: 256 bits at 4 bits a digit
  // make 64 characters.
  expect(atob(one.codeChallenge)).toMatch(/^[0-9a-f]{64}$/);
});
