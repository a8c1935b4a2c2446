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

test('without a login nothing is sent', async () => {
  await expect(openSession()).rejects.toThrow(
    /^Attempt to make request to .+\/sync\/user\?environment=production without a bearer token\.$/,
  );
});

test('requests whose token is refused renew the login once and are sent again', async () => {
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
  'a login service with %j keeps the login and the data',
  async (fault) => {
    await phone.logIn(ada);
    phone.sandbox.world.logins.expireTokens(ada.id);
    phone.sandbox.faults.set('login', fault);

    await expect(openSession()).rejects.toThrow(TokenRefreshError);

    await expectLoggedIn(true);
  },
);

test('a login that the login service refuses to renew ends, with the data of the attendee', async () => {
  const login = await phone.logIn(ada);
  phone.sandbox.world.logins.end(login);

  await expect(openSession()).rejects.toMatchObject({ statusCode: 401 });

  await expectLoggedIn(false);
});

test('a service that refuses a new token as well logs nobody out', async () => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('sync-sessions', { status: 401 });

  await expect(openSession()).rejects.toMatchObject({ statusCode: 401 });

  await expectLoggedIn(true);
});

test('a new token that another request has replaced meanwhile proves nothing', async () => {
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
])('a service with %j is reported and asked once', async (fault, statusCode) => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('sync-sessions', { ...fault, times: 1 });

  await expect(openSession()).rejects.toMatchObject({ name: 'FetchError', statusCode });
  await expectLoggedIn(true);
});
