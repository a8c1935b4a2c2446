/*
 * Takes one visitor through enrolment: adding a session before the login, switching to an
 * overlapping one, replacing a session of a group, and checking in. The tests share one app and
 * build on each other, so the login and schedule of the first carry over to the rest. They reach a
 * session by its address through `openSession`, and use the sandbox to expire the token or move a
 * session in time.
 */
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme, type SessionKey } from '../sandbox/events/fernlight/programme';
import { checkInCode } from '../sandbox/services/checkIn';
import { setUpApp } from './support/app';
import { getFakeCameraSwitches } from './support/fakeCamera';
import { FERNLIGHT_TITLE, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { FORUM_ADDRESS } from './tour/stop';

/**
 * The fake camera is given this session's code at setup, so the last test has to open the same
 * session.
 */
const workshopId = fernlightId('session', 'kerbAudit');
const app = setUpApp(getFakeCameraSwitches(checkInCode(workshopId)));

async function openSession(key: SessionKey): Promise<void> {
  await app.restart(`${FORUM_ADDRESS}/schedule/sessions/${fernlightId('session', key)}`);
  await app.heading(programme[key].name).waitFor();
}

test('a session that a visitor adds is in the schedule after the login', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await openSession('buyingWell');
  await app.press('Add session');
  await app.logIn(nora);
  await app.waitForText('Remove session');
});

test('an attendee switches to an overlapping session, even with an expired token', async () => {
  await openSession('sensorConfessions');
  await sandbox.expireToken(nora.id);
  await app.press('Add session');
  await app.press('View Schedule');
  await app.waitForText(programme.buyingWell.name);
  await app.waitForBriefText('Session added to your schedule', () => app.press('Switch sessions'));
  await app.waitForText('Remove session');

  // The first test added `buyingWell`. The switch must have taken it out again, which brings back
  // its "Add session" button.
  await openSession('buyingWell');
  await app.waitForText('Add session');
});

test('a session of a group can only be replaced by another one of the group', async () => {
  await openSession('wellWalk');
  await app.press('Remove session');
  const dialog = app.page.getByRole('dialog');
  await dialog.getByRole('button', { name: 'Remove' }).waitFor();
  // `count()` doesn't wait, so the button inside the dialog is awaited first.
  expect(await dialog.count()).toBe(1);
  await dialog.getByRole('button', { name: 'Remove' }).click();
  await app.press('Switch sessions');
  await app.page.getByRole('radio', { name: programme.streetTheatre.name }).click();
  await app.press('Switch sessions');
  await app.waitForText('Add session');

  await openSession('streetTheatre');
  await app.waitForText('Remove session');
});

test('an attendee checks in with the QR code of the room', async () => {
  // Counts from now, so the session is about to start whenever the test runs: at 09:00 it lasts
  // from 09:05 to 10:00.
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  await sandbox.changeSession(FERNLIGHT_ID, workshopId, { startTime: inMinutes(5), endTime: inMinutes(60) });
  await app.phone.grantPermissions(['camera', 'local-network-access']);
  await openSession('kerbAudit');
  await app.waitForText('Check in to unlock');
  await app.press('CHECK IN');
  await app.waitForBriefText("You're checked in!", () => app.press('Scan QR code'));
  await app.page.getByRole('button', { name: 'Survey', disabled: false }).waitFor();
});
