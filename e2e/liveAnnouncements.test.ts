/*
 * Follows the badge of the profile tab while the organiser withdraws and publishes announcements.
 * The tests share one app and one sandbox, so the number of unread announcements carries over.
 */
import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';

const app = setUpApp();

const dot = () =>
  app.page
    .getByTestId('profile-tab')
    .getByTestId(/-notification-badge$/)
    .first();

test('the profile tab has a badge until the organiser deletes the unread announcements', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await dot().waitFor();
  await sandbox.withdrawAllAnnouncements();
  await dot().waitFor({ state: 'detached' });
});

test('a new announcement shows the badge again', async () => {
  await sandbox.announce(FERNLIGHT_ID, { title: 'Lunch is served' });
  await dot().waitFor();
});

test('the attendee’s private announcements are counted after the login', async () => {
  await sandbox.announce(FERNLIGHT_ID, { title: 'Your notebook', attendeeId: nora.id });
  await logInAs(app, nora);
  // The earlier ones were withdrawn, so the 2 is made up of "Lunch is served" and the private one.
  await app.page.getByRole('button', { name: /Announcements.*2/ }).waitFor();
});
