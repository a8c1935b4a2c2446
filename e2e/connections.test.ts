/*
 * Connects two attendees on two phones, which share one browser: one invites, the other sees the
 * badge and accepts. The tests depend on each other, from the logins in the first to the accepted
 * invitation in the last.
 */
import { App, setUpApp } from './support/app';
import { aiko, FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { inviteToConnect } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const inviter = setUpApp();
const invited = new App();

const openProfileOfAiko = () => inviter.restart(`${FORUM_ADDRESS}/guide/attendee/${aiko.id}`);
/**
 * A function, so that `invited.page` is read when it is needed, not while the file loads.
 */
const badge = () =>
  invited.page
    .getByTestId('profile-tab')
    .getByTestId(/-notification-badge$/)
    .first();

test('two attendees open the forum and log in', async () => {
  const browser = inviter.phone.browser();
  if (!browser) throw new Error('The first phone has no browser');
  await invited.install(browser);
  // Unread announcements would show the badge that the next test expects for the invitation.
  await sandbox.withdrawAllAnnouncements();
  for (const [app, person] of [
    [inviter, nora],
    [invited, aiko],
  ] as const) {
    await app.openEvent(FERNLIGHT_TITLE);
    await logInAs(app, person);
  }
});

test('an invitation to connect shows a badge as soon as it is sent', async () => {
  await openProfileOfAiko();
  // The app first loads the announcements, and only then learns that they have been withdrawn.
  await badge().waitFor({ state: 'detached' });
  // The badge was seen to be absent, so the one that appears now comes from this invitation.
  await inviteToConnect(inviter);
  await badge().waitFor();
});

test('an accepted invitation connects both attendees', async () => {
  await invited.restart(`${FORUM_ADDRESS}/me/me/connections`);
  await invited.waitForText('Add some connections');
  await invited.press('Accept');
  await invited.page.getByRole('button', { name: 'Nora Whitcombe' }).waitFor();
  await invited.heading('Invitations to connect').waitFor({ state: 'detached' });

  // Loads the profile anew, to see the connection from the side of the inviter.
  await openProfileOfAiko();
  await inviter.waitForText('You are connected!');
});
