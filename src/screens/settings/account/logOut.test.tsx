import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AuthManager } from '@/account/authManager';
import { readLoginChanges } from '@/account/loginChanges';
import { systemDatabase } from '@/database/systemDatabase';
import { GET_PENDING_ATTENDEE_CONNECTION_COUNT } from '@/graphql/operations/attendees';
import { LOGOUT } from '@/graphql/operations/login';
import { PROFILE_QUERY } from '@/graphql/resolvers/people/profile';
import { notifications } from '@/platform/push/notifications';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { MockOfflineState, mockNetInfoState } from '@/services/network';
import { getUnsentQuestionKey } from '@/services/unsentQuestions';
import { isForUser } from '@/shared/notifications/isForUser';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { SettingsScreen } from '../SettingsScreen';
import { settingsTestIds } from '../testIds';
import { logOut } from './logOut';

const event = createTestEvent();
const { id: eventId, environment } = event;
const phone = setUpPhone(event, ada);
const authManager = AuthManager.getInstance();

const PUBLIC_CHANNEL = 'notif_production_event.public';
const PRIVATE_CHANNEL = 'notif_production_event.ada';
const PERSONAL_TYPES = ['Attendee', 'AttendeeSchedule', 'AttendeeDigitalBadgeInfo', 'ExhibitorConsent'];

beforeEach(async () => {
  for (const type of PERSONAL_TYPES) {
    const id = type === 'ExhibitorConsent' ? eventId : ada.id;
    await phone.context.eventDatabase.updateDocument(type, id, { id, attendeeId: ada.id });
  }
  for (const channelName of [PUBLIC_CHANNEL, PRIVATE_CHANNEL]) {
    await phone.context.eventDatabase.updateDocument('Announcement', channelName, {
      id: channelName,
      eventId,
      channelName,
    });
  }
  const config = {
    eventId,
    environment,
    attendeeId: ada.id,
    uuid: 'phone',
    channels: [{ name: PRIVATE_CHANNEL }],
  };
  await phone.context.eventDatabase.updateDocument('PubNub', `${eventId}/${ada.id}`, config);
  await keyValueStorage.setItem(getUnsentQuestionKey('panel', ada.id), 'Who pays?');
  await phone.client.query({ query: GET_PENDING_ATTENDEE_CONNECTION_COUNT });
});

afterEach(() => {
  jest.restoreAllMocks();
  mockNetInfoState(null);
});

async function expectNothingStored(): Promise<void> {
  const { eventDatabase } = phone.context;
  const documents = await Promise.all(
    [...PERSONAL_TYPES, 'UserData', 'PubNub'].map((type) => eventDatabase.getDocuments(type)),
  );
  expect(documents.flat().filter(({ attendeeId }) => attendeeId)).toEqual([]);
  expect(await eventDatabase.getDocuments('Announcement')).toMatchObject([{ channelName: PUBLIC_CHANNEL }]);
  expect(await authManager.getAllAccessTokens()).toEqual([]);
  expect(await readLoginChanges()).toEqual([]);
  expect(await keyValueStorage.getItem(getUnsentQuestionKey('panel', ada.id))).toBeNull();
}

async function expectNothingLeft(): Promise<void> {
  await waitFor(() =>
    expect(screen.queryAllByText('Log out').length + screen.queryAllByText('Log out?').length).toBe(0),
  );
  await waitFor(async () => {
    await expectNothingStored();
    expect(JSON.stringify(phone.client.cache.extract())).not.toMatch(/"ada"|pendingCount/);
  });
}

async function ask(testId: string): Promise<void> {
  await phone.renderScreen(SettingsScreen, { route: 'SettingsScreen' });
  fireEvent.press(await screen.findByTestId(testId));
}

const confirm = () => fireEvent.press(screen.getByTestId('confirmation-modal-button-1'));
const broken = new Error('The disk is full');

test('a double press logs out once, on the phone and on the service', async () => {
  const endLogin = jest.spyOn(authManager, 'endLogin');
  await ask(settingsTestIds.LOGOUT);
  confirm();
  confirm();
  await expectNothingLeft();
  await waitFor(() => expect(phone.sandbox.world.logins.of(ada.id)).toEqual([]));
  expect(endLogin).toHaveBeenCalledTimes(1);
});

test.each<[string, () => unknown]>([
  [
    'the phone is offline',
    () => {
      mockNetInfoState(MockOfflineState);
      for (const service of ['graphql', 'login']) phone.sandbox.faults.set(service, { cut: true });
    },
  ],
  ['the chat’s tokens are not revoked', () => phone.sandbox.faults.set('graphql', { status: 400 })],
  ['the login service refuses', () => phone.sandbox.faults.set('login', { status: 400 })],
  [
    'no service ever responds',
    () => jest.spyOn(authManager, 'getTokenHeaders').mockReturnValueOnce(new Promise(() => undefined)),
  ],
  ['the token can’t be read', () => jest.spyOn(authManager, 'getTokenHeaders').mockRejectedValue(broken)],
  [
    'the logout can’t be recorded',
    () => jest.spyOn(systemDatabase, 'saveEventTaggedDocument').mockRejectedValueOnce(broken),
  ],
  [
    'a document can’t be deleted',
    () => jest.spyOn(phone.context.eventDatabase, 'deleteDocument').mockRejectedValueOnce(broken),
  ],
  [
    'the token can’t be deleted',
    () => jest.spyOn(authManager, 'deleteAccessToken').mockRejectedValueOnce(broken),
  ],
])('a logout removes all data of the attendee even if %s', async (_, disturb) => {
  await ask(settingsTestIds.LOGOUT);
  disturb();
  confirm();
  await expectNothingLeft();
});

test('a profile that is requested during the logout is not stored again', async () => {
  const { eventDatabase } = phone.context;
  const deleteDocument = eventDatabase.deleteDocument.bind(eventDatabase);
  jest.spyOn(eventDatabase, 'deleteDocument').mockImplementation(async (type, id) => {
    if (type === 'ExhibitorConsent') await phone.execute(PROFILE_QUERY, { eventId });
    return deleteDocument(type, id);
  });
  await logOut({ client: phone.client, environment, eventId, isOnline: false });
  expect(await eventDatabase.getDocuments('AttendeeLocal')).toEqual([]);
});

test('a logout removes private announcements from the system’s notifications', async () => {
  const shown = [PUBLIC_CHANNEL, PRIVATE_CHANNEL].map((tag) => ({ tag, dismiss: jest.fn() }));
  jest.spyOn(notifications, 'listShown').mockResolvedValue(shown);
  await logOut({ client: phone.client, environment, eventId, isOnline: false });
  expect(shown.map(({ dismiss }) => dismiss.mock.calls.length)).toEqual([0, 1]);
});

test('push messages for the attendee are ignored after an offline logout, although they still arrive', async () => {
  const areForUser = () =>
    Promise.all(
      [PUBLIC_CHANNEL, PRIVATE_CHANNEL].map((channelName) =>
        isForUser({ data: { channelName, environment, entityId: eventId } }),
      ),
    );
  expect(await areForUser()).toEqual([true, true]);
  await logOut({ client: phone.client, environment, eventId, isOnline: false });
  expect(await areForUser()).toEqual([true, false]);
});

test('a request that is refused during the logout does not count as an expired login', async () => {
  await authManager.endLogin(eventId, environment, async () => {
    const headers = await authManager.getTokenHeaders(eventId, environment);
    await phone.execute(LOGOUT, { environment, eventId }, headers);
    expect(await authManager.refreshToken(eventId, environment, true)).toBeNull();
    expect(authManager.takeEndedLogin(eventId)).toBe(false);
  });
});

test('all data of the attendee is also removed if the service has ended the login', async () => {
  await phone.renderScreen(SettingsScreen, { route: 'SettingsScreen' });
  await screen.findByTestId(settingsTestIds.LOGOUT);
  phone.sandbox.faults.set('login', { status: 401 });
  await expect(authManager.refreshToken(eventId, environment, true)).rejects.toThrow('token_expired');
  await expectNothingLeft();
});

/** Simulates that the process dies at the given call, which then never returns. Resolves when that call is made. */
function dieAt<Method extends string>(
  owner: Record<Method, unknown>,
  method: Method,
  type?: string,
): Promise<void> {
  const calls = owner as Record<string, (...args: unknown[]) => unknown>;
  const original = calls[method]?.bind(owner);
  let isDead = false;
  return new Promise((died) => {
    jest.spyOn(calls, method as string).mockImplementation((...args) => {
      if (isDead || (type && args[0] !== type)) return original?.(...args);
      isDead = true;
      died();
      return new Promise(() => undefined);
    });
  });
}

test.each<[string, () => Promise<void>]>([
  [
    'while deleting documents',
    () => dieAt(phone.context.eventDatabase, 'deleteDocument', 'ExhibitorConsent'),
  ],
  [
    'while deleting the user’s record',
    () => dieAt(phone.context.eventDatabase, 'deleteDocument', 'UserData'),
  ],
  ['before deleting the token', () => dieAt(authManager, 'deleteAccessToken')],
])('the next start of the app finishes a logout that was interrupted %s', async (_, die) => {
  const death = die();
  void logOut({ client: phone.client, environment, eventId, isOnline: false });
  await death;
  expect(await authManager.getAllAccessTokens()).toHaveLength(1);

  await authManager.start();
  await authManager.stop();
  await expectNothingStored();
});

test('a failed account deletion keeps the login, and a successful retry logs the attendee out', async () => {
  await ask(settingsTestIds.DELETE_ACCOUNT);
  phone.sandbox.faults.set('graphql', { status: 400 });
  confirm();
  await screen.findByText("Couldn't request deletion");
  phone.sandbox.faults.restoreAll();
  expect(screen.getByTestId(settingsTestIds.LOGOUT)).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Retry'));
  expect(screen.getByTestId('loading-screen')).toBeOnTheScreen();
  await expectNothingLeft();
});
