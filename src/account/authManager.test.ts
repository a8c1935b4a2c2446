import { getEventDatabase } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { spyOnTimeouts } from '@/testing/spyOnTimeouts';
import { waitUntil } from '@/testing/waitUntil';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { ada, createTestEvent } from '../../sandbox/testEvent';
import { AuthManager, setMockTTLOverrides, TokenRefreshError } from './authManager';

const ENVIRONMENT = 'production';
const event = createTestEvent();
const otherEvent = createTestEvent({ id: '22222222-aaaa-4aaa-8aaa-111111111111' });

const manager = AuthManager.getInstance();
const removeUserData = jest.fn(async () => {});
let sandbox: Sandbox;

beforeAll(async () => {
  await systemDatabase.open();
  sandbox = await startSandbox({ port: sandboxPort, events: () => [event, otherEvent] });
  manager.setUserDataRemoval(removeUserData);
  await manager.start();
});

afterAll(async () => {
  await manager.stop();
  await sandbox.stop();
  await systemDatabase.close();
});

beforeEach(() => removeUserData.mockClear());

afterEach(async () => {
  sandbox.faults.restoreAll();
  setMockTTLOverrides({});
  for (const { id } of [event, otherEvent]) await manager.deleteAccessToken(id, ENVIRONMENT);
});

/** Logs Ada in as the login screens do, with her data in the event's database. */
async function logIn(eventId = event.id) {
  const login = sandbox.world.logins.start(eventId === event.id ? event : otherEvent, ada);
  const { bearerToken, refreshToken, csrfToken } = login;
  const tokens = { bearerToken, bearerTokenTTL: 3600, refreshToken, refreshTokenTTL: 86_400, csrfToken };
  const token = await manager.saveAccessToken(eventId, tokens, ENVIRONMENT);
  const database = await getEventDatabase(ENVIRONMENT, eventId);
  await database.saveDocument('UserData', eventId, { attendeeId: ada.id });
  return { login, tokens, token };
}

async function logInLongAgo() {
  setMockTTLOverrides({ bearerTokenTTL: 0 });
  const result = await logIn();
  setMockTTLOverrides({});
  return result;
}

const validToken = (eventId = event.id) => manager.getValidAccessTokenOrNull(eventId, ENVIRONMENT);

test('an access token expires 10 seconds early, and the login with its refresh token', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000_000_500);
  const { token } = await logIn();
  expect([token.expires, token.loginExpires]).toEqual([1_000_000 + 3590, 1_000_000 + 86_400]);

  const stateAt = async (seconds: number) => {
    now.mockReturnValue(seconds * 1000);
    return [
      await manager.isAccessTokenExpired(event.id, ENVIRONMENT),
      await manager.isLoggedIn(event.id, ENVIRONMENT),
    ];
  };
  expect(await stateAt(token.expires)).toEqual([false, true]);
  expect(await stateAt(token.expires + 1)).toEqual([true, true]);
  expect(await stateAt(token.loginExpires)).toEqual([true, true]);
  expect(await stateAt(token.loginExpires + 1)).toEqual([true, false]);
  now.mockRestore();
});

test('a login is broadcast once, not whenever its event opens', async () => {
  const changes = jest.fn();
  const unsubscribe = broadcaster.subscribe(broadcastEvents.LOGIN_CHANGED, changes);
  await logIn();
  await manager.stop();
  await manager.start();
  await manager.refreshRoleCache(event.id, ENVIRONMENT);
  expect(manager.isLoggedInAsAttendee(event.id)).toBe(true);
  expect(changes).toHaveBeenCalledTimes(1);
  unsubscribe?.();
});

test('concurrent requests with an expired token share one refresh', async () => {
  const { login } = await logInLongAgo();
  const extend = jest.spyOn(sandbox.world.logins, 'extend');

  const tokens = await Promise.all([validToken(), validToken(), validToken()]);

  expect(extend).toHaveBeenCalledTimes(1);
  expect(tokens.map((token) => token?.bearerToken)).toEqual(Array(3).fill(login.bearerToken));
  expect(await manager.getTokenHeaders(event.id, ENVIRONMENT)).toEqual({
    'X-Zozira-CSRF': login.csrfToken,
    Authorization: `bearer ${login.bearerToken}`,
  });
  extend.mockRestore();
});

test('requests that were refused with the same token refresh it only once', async () => {
  const { login, tokens } = await logIn();

  const first = await manager.replaceRefusedToken(event.id, ENVIRONMENT, tokens.bearerToken);
  const second = await manager.replaceRefusedToken(event.id, ENVIRONMENT, tokens.bearerToken);

  expect(first?.bearerToken).toBe(login.bearerToken);
  expect(first?.bearerToken).not.toBe(tokens.bearerToken);
  expect(second).toEqual(first);
});

test.each([{ status: 500 }, { cut: true }])('no login ends if its service fails: %j', async (fault) => {
  const { token } = await logInLongAgo();
  sandbox.faults.set('login', fault);

  await expect(validToken()).rejects.toThrow(TokenRefreshError);
  await expect(manager.refreshToken(event.id, ENVIRONMENT, true)).rejects.toThrow(TokenRefreshError);

  expect(await manager.getAccessToken(event.id, ENVIRONMENT)).toEqual(token);
  expect(manager.isLoggedInAsAttendee(event.id)).toBe(true);
  expect(removeUserData).not.toHaveBeenCalled();
});

test('requests stop waiting for a slow extension of the login, but its tokens are stored', async () => {
  const { tokens } = await logInLongAgo();
  // Lets the time limit of requests run a hundred times faster.
  const { timeout } = AbortSignal;
  const limit = jest.spyOn(AbortSignal, 'timeout').mockImplementation((time) => timeout(time / 100));
  sandbox.faults.set('login', { delay: 300 });
  const timers = spyOnTimeouts(20_000);
  const request = expect(validToken()).rejects.toThrow(TokenRefreshError);
  await waitUntil(() => limit.mock.calls.length > 0);
  timers.runOut();
  await request;

  const readToken = () => manager.getAccessToken(event.id, ENVIRONMENT);
  await waitUntil(async () => (await readToken())?.bearerToken !== tokens.bearerToken);
  limit.mockRestore();
});

test("a login that the service refuses to extend is deleted, with the attendee's data", async () => {
  const { login } = await logInLongAgo();
  sandbox.world.logins.end(login);

  expect(await validToken()).toBeNull();

  expect(await manager.getAccessToken(event.id, ENVIRONMENT)).toBeNull();
  expect(manager.isLoggedInAsAttendee(event.id)).toBe(false);
  expect(removeUserData).toHaveBeenCalledWith(
    event.id,
    ada.id,
    await getEventDatabase(ENVIRONMENT, event.id),
  );
});

test('a late response about an old login changes neither a newer login nor a logout', async () => {
  const { login: oldLogin } = await logInLongAgo();
  sandbox.faults.set('login', { delay: 100 });
  const refused = validToken();
  sandbox.world.logins.end(oldLogin);
  const { tokens } = await logIn();
  expect((await refused)?.bearerToken).toBe(tokens.bearerToken);

  const extended = manager.refreshToken(event.id, ENVIRONMENT, true);
  await manager.deleteAccessToken(event.id, ENVIRONMENT);
  expect(await extended).toBeNull();
  expect(await manager.isLoggedIn(event.id, ENVIRONMENT)).toBe(false);
});

test('data that an interrupted logout has left is deleted, but never the data of a logged-in attendee', async () => {
  await logIn();
  await manager.deleteAccessToken(event.id, ENVIRONMENT);
  expect(await validToken()).toBeNull();
  await manager.deleteLoggedInData(event.id, ENVIRONMENT);
  expect(removeUserData).toHaveBeenCalledTimes(1);

  await logIn();
  await manager.deleteLoggedInData(event.id, ENVIRONMENT);
  expect(removeUserData).toHaveBeenCalledTimes(1);
});

test('the token of a magic link is used for its own event only, and only while nobody is logged in there', async () => {
  const { tokens: otherTokens } = await logIn(otherEvent.id);
  const magicTokens = { ...otherTokens, bearerToken: 'magic' };
  await manager.saveMagicLinkAccessToken(event.id, magicTokens, ENVIRONMENT);

  expect((await validToken())?.bearerToken).toBe('magic');
  expect((await validToken(otherEvent.id))?.bearerToken).toBe(otherTokens.bearerToken);
  expect(manager.isLoggedInAsAttendee(event.id)).toBe(false);

  const { tokens } = await logIn();
  expect((await validToken())?.bearerToken).toBe(tokens.bearerToken);
});

test('deleting an event deletes its login in the same environment only', async () => {
  const { tokens } = await logIn();
  await manager.saveAccessToken(event.id, tokens, 'production-eu');
  broadcaster.send(broadcastEvents.EVENT_DELETED, { eventId: event.id, environment: ENVIRONMENT });
  await new Promise((resolve) => setTimeout(resolve, 50));

  expect((await manager.getAllAccessTokens()).map(({ environment }) => environment)).toEqual([
    'production-eu',
  ]);
  await manager.deleteAccessToken(event.id, 'production-eu');
});

test("an event's settings restrict its routes to logged-in attendees", () => {
  manager.refreshACLCache(event.id, { isScheduleLoginRequired: true });
  const policyOf = (route: string) => manager.getACLPolicyForRoute(event.id, route)?.policy;

  expect(['SessionDetail', 'SpeakerDetail', 'GameCenter', 'Attachments'].map(policyOf)).toEqual([
    'restricted',
    undefined,
    'showLogin',
    undefined,
  ]);
  expect(manager.getACLPolicy(event.id, 'LockedAttachments')).toMatchObject({ onAnonymous: 'render' });
  expect(manager.getACLPolicy('unknown', 'LockedAttachments')).toBeNull();
});
