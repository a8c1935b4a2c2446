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

test('lights the profile’s dot for what was announced before, until the planner deletes it', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await dot().waitFor();
  await sandbox.withdrawAllAnnouncements();
  await dot().waitFor({ state: 'detached' });
});

test('lights it again as something is announced', async () => {
  await sandbox.announce(FERNLIGHT_ID, { title: 'Lunch is served' });
  await dot().waitFor();
});

test('counts what is for the attendee alone after the login', async () => {
  await sandbox.announce(FERNLIGHT_ID, { title: 'Your notebook', attendeeId: nora.id });
  await logInAs(app, nora);
  await app.page.getByRole('button', { name: /Announcements.*2/ }).waitFor();
});
