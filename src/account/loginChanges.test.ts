/*
 * Checks that an event's stored token and stored user still match after logins and logouts that
 * complete, fail or are cut off. The tests share one manager and one event database, and
 * `afterEach` ends the login between them. A killed app is played within the same process: the
 * change is left hanging, and a second `manager.start()` stands for the next launch. `readLogin`
 * then reads both sides at once, so a mismatch shows up in one comparison.
 */
import { type EventDatabase, getEventDatabase } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import { AuthManager } from './authManager';

const ENVIRONMENT = 'production';
const EVENT = '33333333-aaaa-4aaa-8aaa-111111111111';
const TOKENS = {
  bearerToken: 'bearer',
  bearerTokenTTL: 3600,
  refreshToken: 'refresh',
  refreshTokenTTL: 86_400,
};

const manager = AuthManager.getInstance();
let database: EventDatabase;

const saveUser = (attendeeId: string) => database.updateDocument('UserData', EVENT, { attendeeId });
const removeUser = () => database.deleteDocument('UserData');
/**
 * `save` can be replaced, so that a test can die or fail at the very step that stores the user.
 */
const logIn = (id: string, save = () => saveUser(id)) =>
  manager.saveLogin(EVENT, ENVIRONMENT, id, TOKENS, save);

const readLogin = async () => ({
  hasToken: await manager.isLoggedIn(EVENT, ENVIRONMENT),
  user: (await database.getDocument<{ attendeeId: string }>('UserData'))?.attendeeId,
});
const GONE = { hasToken: false, user: undefined };

beforeAll(async () => {
  await systemDatabase.open();
  database = await getEventDatabase(ENVIRONMENT, EVENT);
  // Registered before the tests run: the case in which Bo logs in over Ada expects her schedule to
  // be gone, and this callback deletes it.
  manager.setUserDataRemoval(async () => {
    await database.deleteDocument('AttendeeSchedule');
    await removeUser();
  });
});

afterEach(() => manager.endLogin(EVENT, ENVIRONMENT, removeUser));

afterAll(async () => {
  await manager.stop();
  await systemDatabase.close();
});

/** Simulates the end of the process: the promise never settles. */
type Die = () => Promise<never>;

test.each<[string, (die: Die) => Promise<unknown>]>([
  ['a login, before the user is stored', (die) => logIn('ada', die)],
  ['a login, after the user is stored', (die) => logIn('ada', () => saveUser('ada').then(die))],
  [
    'a logout, after the user is removed',
    (die) => logIn('ada').then(() => manager.endLogin(EVENT, ENVIRONMENT, () => removeUser().then(die))),
  ],
])('if the app is killed during %s, neither the token nor the user is left', async (_moment, act) => {
  // Waits until `die` is called, not until `act` finishes, since the change itself stays pending
  // forever.
  await new Promise<void>((died) => act(() => new Promise(() => died())));
  await manager.start();
  expect(await readLogin()).toEqual(GONE);
});

test('if the app is killed during a login by magic link, only the previous login is left', async () => {
  await logIn('ada');
  // Stops between the two steps of such a login: the token is saved, but `saveLogin` doesn't
  // follow.
  await manager.saveMagicLinkAccessToken(EVENT, TOKENS, ENVIRONMENT);
  await manager.start();
  expect(await manager.getAccessToken(EVENT, ENVIRONMENT, 'MagicLinkAccessToken')).toBeNull();
  expect(await readLogin()).toEqual({ hasToken: true, user: 'ada' });
});

test('a completed login is kept when the app restarts', async () => {
  await logIn('ada');
  await manager.start();
  expect(await readLogin()).toEqual({ hasToken: true, user: 'ada' });
});

test('a login that fails halfway throws, and leaves nothing stored', async () => {
  await expect(logIn('ada', () => Promise.reject(new Error('The disk is full')))).rejects.toThrow('disk');
  // Read without another `start()`, so the failed login must have cleaned up by itself.
  expect(await readLogin()).toEqual(GONE);
});

test.each([
  ['ada', true],
  ['bo', false],
])('when %s logs in while Ada is logged in, her documents stay: %s', async (attendeeId, doStay) => {
  await logIn('ada');
  await database.saveDocument('AttendeeSchedule', EVENT, {});
  await logIn(attendeeId);
  expect(await readLogin()).toEqual({ hasToken: true, user: attendeeId });
  expect(Boolean(await database.getDocument('AttendeeSchedule'))).toBe(doStay);
});

test.each([
  ['ada', 'over her own login', false],
  ['ada', 'after the service has ended her login', false],
  ['bo', 'over Ada’s login', true],
  ['bo', 'after the service has ended Ada’s login', true],
])("when %s logs in %s, Ada's unfinished work is dropped: %s", async (attendeeId, moment, isGivenUp) => {
  await logIn('ada');
  const hasLoggedOut = manager.watchForLogout(EVENT);
  // The wording of the case doubles as the switch: two of the four rows end Ada's login before the
  // next one.
  if (moment.startsWith('after')) {
    await manager.deleteAccessToken(EVENT, ENVIRONMENT);
    await manager.deleteLoggedInData(EVENT, ENVIRONMENT);
  }
  await logIn(attendeeId);
  expect(hasLoggedOut()).toBe(isGivenUp);
});
