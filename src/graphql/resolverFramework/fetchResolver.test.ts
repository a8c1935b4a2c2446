import { gql } from '@apollo/client';
import { AuthManager, TokenRefreshError } from '@/account/authManager';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';

const event = createTestEvent();
const { id: eventId, environment } = event;
const authManager = AuthManager.getInstance();

const GET_USER_SESSION = gql`
  query getUserSyncSession {
    userSyncSession(environment: $environment, eventId: $eventId, deviceId: "D1") @client {
      session_id channels
    }
  }
`;

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

afterEach(async () => {
  phone.sandbox.faults.restoreAll();
  await authManager.deleteAccessToken(eventId, environment);
});

const openSession = () =>
  phone.execute<{ userSyncSession: { session_id: string } }>(GET_USER_SESSION, { environment, eventId });

const readAttendeeId = async () => {
  const user = await phone.context.eventDatabase.getDocument<{ attendeeId: string }>('UserData');
  return user?.attendeeId;
};

const expectLoggedIn = async (isLoggedIn: boolean) => {
  expect(await authManager.isLoggedIn(eventId, environment)).toBe(isLoggedIn);
  expect(await readAttendeeId()).toBe(isLoggedIn ? ada.id : undefined);
};

test('without a login, no authenticated request is sent', async () => {
  await expect(openSession()).rejects.toThrow(
    /^Attempt to make request to .+\/sync\/user\?environment=production without a bearer token\.$/,
  );
});

test('requests with a refused token refresh it only once, and are sent again', async () => {
  const login = await phone.logIn(ada);
  const extend = jest.spyOn(phone.sandbox.world.logins, 'extend');
  phone.sandbox.world.logins.expireTokens(ada.id);

  const answers = await Promise.all([openSession(), openSession(), openSession()]);

  expect(answers.map(({ userSyncSession }) => userSyncSession.session_id)).toEqual(
    Array(3).fill(expect.any(String)),
  );
  expect(extend).toHaveBeenCalledTimes(1);
  expect((await authManager.getAccessToken(eventId, environment))?.bearerToken).toBe(login.bearerToken);
  await expectLoggedIn(true);
});

test.each([{ status: 500 }, { cut: true }, { body: '{}' }])(
  'the attendee stays logged in if the login service fails with %j',
  async (fault) => {
    await phone.logIn(ada);
    phone.sandbox.world.logins.expireTokens(ada.id);
    phone.sandbox.faults.set('login', fault);

    await expect(openSession()).rejects.toThrow(TokenRefreshError);

    await expectLoggedIn(true);
  },
);

test('if the login service refuses to refresh the token, the attendee is logged out and their data deleted', async () => {
  const login = await phone.logIn(ada);
  phone.sandbox.world.logins.end(login);

  await expect(openSession()).rejects.toMatchObject({ statusCode: 401 });

  await expectLoggedIn(false);
});

test('the attendee stays logged in if a service refuses the new token, too', async () => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('sync-sessions', { status: 401 });

  await expect(openSession()).rejects.toMatchObject({ statusCode: 401 });

  await expectLoggedIn(true);
});

test('the attendee stays logged in if another request has replaced the new token in the meantime', async () => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('sync-sessions', { status: 401 });
  const replaceRefusedToken = authManager.replaceRefusedToken.bind(authManager);
  const replace = jest.spyOn(authManager, 'replaceRefusedToken').mockImplementation(async (...refused) => {
    const newToken = await replaceRefusedToken(...refused);
    await authManager.refreshToken(eventId, environment, true);
    return newToken;
  });

  await expect(openSession()).rejects.toMatchObject({ statusCode: 401 });

  await expectLoggedIn(true);
  replace.mockRestore();
});

test.each([
  [{ status: 500 }, 500],
  [{ status: 429 }, 429],
  [{ cut: true }, undefined],
])('a request that fails with %j is not retried', async (fault, statusCode) => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('sync-sessions', { ...fault, times: 1 });

  await expect(openSession()).rejects.toMatchObject({ name: 'FetchError', statusCode });
  await expectLoggedIn(true);
});
