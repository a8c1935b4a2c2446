import { setTimeout as wait } from 'node:timers/promises';
import german from '@/localization/catalogues/de-DE.json';
import { showAlert } from '@/platform/views/alert';
import { localGql } from '@/services/gql';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { watchQueryResults } from '@/testing/watchQueryResults';
import type { DemoAttendee } from '../../../../sandbox/events/types';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import {
  REMOVE_ATTENDEE_DIGITAL_BADGE_INFO,
  UPDATE_ATTENDEE,
  UPDATE_ATTENDEE_DIGITAL_BADGE_INFO,
  UPDATE_ATTENDEE_PROFILE_IMAGE,
} from '../../operations/attendees';
import { UPDATE_USER_ALLOW_NOTIFICATIONS } from '../../operations/users';

jest.mock('@/platform/views/alert');

const PROFILE = localGql(`
  query profile($eventId: ID!) {
    event(eventId: $eventId) @client {
      user @client {
        profile @client { id bio title allowNotifications digitalBadge @client { firstName title } }
      }
    }
  }
`);

const { id: eventId } = createTestEvent();

const eve: DemoAttendee = { id: 'eve', firstName: 'Eve', lastName: 'Okafor', email: 'eve@example.com' };

let self: DemoAttendee;
let phone: TestPhone;

beforeEach(async () => {
  self = { ...ada, title: 'Barista' };
  phone = await openOnTestPhone(createTestEvent({ attendees: [self, eve] }));
});

afterEach(() => {
  jest.clearAllMocks();
  jest.restoreAllMocks();
  return phone.switchOff();
});

async function openProfile() {
  await phone.logIn(self);
  const screen = watchQueryResults(phone.client, PROFILE, { eventId });
  await screen.until(({ event }) => event?.user.profile);
  return screen;
}

test("a change applies only to the signed-in attendee's profile, and keeps all other fields", async () => {
  const change = () =>
    phone.execute(UPDATE_ATTENDEE, { eventId, attendeeId: 'eve', attendee: { bio: 'Hello' } });
  expect((await change()).updateAttendee).toBeNull();

  const screen = await openProfile();
  await change();

  await screen.until(({ event }) => event?.user.profile?.bio === 'Hello');
  expect(screen.answers.at(-1)?.event?.user.profile).toMatchObject({ id: ada.id, title: 'Barista' });
});

test('two changes at the same time are both stored', async () => {
  const screen = await openProfile();
  const change = (attendee: object) => phone.execute(UPDATE_ATTENDEE, { eventId, attendee });

  await Promise.all([change({ bio: 'Hello' }), change({ title: 'Roaster' })]);

  await screen.until(({ event }) => event?.user.profile?.title === 'Roaster');
  expect(await phone.context.eventDatabase.getDocument('AttendeeLocal', ada.id)).toMatchObject({
    bio: 'Hello',
    title: 'Roaster',
  });
  expect(screen.answers.at(-1)?.event?.user.profile).toMatchObject({ bio: 'Hello', title: 'Roaster' });
});

test('the badge shows the chosen names until they are removed', async () => {
  const screen = await openProfile();
  const names = { firstName: 'A.', lastName: 'M.', title: '', company: '' };

  await phone.execute(UPDATE_ATTENDEE_DIGITAL_BADGE_INFO, { attendeeId: ada.id, ...names });
  await screen.until(({ event }) => event?.user.profile?.digitalBadge.title === null);

  await phone.execute(REMOVE_ATTENDEE_DIGITAL_BADGE_INFO, { attendeeId: ada.id });
  await screen.until(({ event }) => event?.user.profile?.digitalBadge.title === 'Barista');
});

test('a photo is uploaded only with a login, and a refused upload fails', async () => {
  const photo = { eventId, profileImageUri: 'data:image/png,pixels', profileImageType: 'image/png' };
  const upload = () => phone.execute(UPDATE_ATTENDEE_PROFILE_IMAGE, photo);
  await expect(upload()).rejects.toMatchObject({ responseStatus: 401 });

  await phone.logIn(self);
  await upload();
  expect(await (await fetch(self.profilePicture ?? '')).text()).toBe('pixels');

  phone.sandbox.faults.set('profile', { status: 503 });
  await expect(upload()).rejects.toThrow('Service Unavailable');
  // Some servers send an empty response as HTML, which must count as a success.
  phone.sandbox.faults.set('profile', { body: '' });
  await upload();
});

describe('notifications', () => {
  const allow = (allowNotifications: boolean) =>
    phone.execute(UPDATE_USER_ALLOW_NOTIFICATIONS, { eventId, attendee: { allowNotifications } });

  test('only the last of several quick choices is sent to the service', async () => {
    await openProfile();
    const send = fetch;
    const firstAnswer = new Promise((resolve) => {
      jest
        .spyOn(globalThis, 'fetch')
        .mockImplementationOnce((...request) => send(...request).finally(() => resolve(null)));
    });

    await allow(true);
    await allow(false);
    await firstAnswer;

    expect(self).toMatchObject({ allowPushNotifications: false });
  });

  test("a choice that can't be sent is undone, with an alert in the attendee's language", async () => {
    await phone.context.eventDatabase.updateDocument('SelectedLocale', eventId, { cultureCode: 'de-DE' });
    const screen = await openProfile();
    phone.sandbox.faults.set('profile', { cut: true });

    await allow(false);
    await allow(false);
    await screen.until(({ event }) => event?.user.profile?.allowNotifications === false);

    await screen.until(({ event }) => event?.user.profile?.allowNotifications);
    expect(jest.mocked(showAlert).mock.calls).toEqual([
      [german['NotificationsSettingsScreen-AllowNotifications-Update-Error']],
    ]);
  });

  test.each([
    ['sent', 0],
    ['refused', 1200],
  ])("a choice doesn't affect another attendee who logs in before it is %s", async (_moment, pause) => {
    await openProfile();
    phone.sandbox.faults.set('profile', { delay: 1500, status: 503, times: 1 });
    await allow(false);
    await wait(pause);
    await phone.logIn(eve);
    await wait(3000 - pause);

    const { event } = await phone.execute(PROFILE, { eventId });
    expect(event?.user.profile).toMatchObject({ id: eve.id, allowNotifications: true });
    expect(eve.allowPushNotifications).toBeUndefined();
    expect(showAlert).not.toHaveBeenCalled();
  });
});
