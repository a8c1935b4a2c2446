import { App, setUpApp } from './support/app';
import { aiko, FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { inviteToConnect } from './support/steps';
import { FORUM_PATH } from './tour/stop';

const inviter = setUpApp();
const invited = new App();

const openProfileOfAiko = () => inviter.restart(`${FORUM_PATH}/guide/attendee/${aiko.id}`);
const badge = () =>
  invited.page
    .getByTestId('profile-tab')
    .getByTestId(/-notification-badge$/)
    .first();

test('brings two attendees to the forum', async () => {
  const browser = inviter.phone.browser();
  if (!browser) throw new Error('The first phone has no browser');
  await invited.install(browser);
  // Unread ones would light the dot that is to tell of the invitation.
  await sandbox.withdrawAllAnnouncements();
  for (const [app, person] of [
    [inviter, nora],
    [invited, aiko],
  ] as const) {
    await app.openEvent(FERNLIGHT_TITLE);
    await logInAs(app, person);
  }
});

test('tells an attendee of an invitation as it is sent', async () => {
  await openProfileOfAiko();
  // The catch-up takes in the announcements before it learns that they are withdrawn.
  await badge().waitFor({ state: 'detached' });
  await inviteToConnect(inviter);
  await badge().waitFor();
});

test('connects the two once it is accepted', async () => {
  await invited.restart(`${FORUM_PATH}/me/me/connections`);
  await invited.waitForText('Add some connections');
  await invited.press('Accept');
  await invited.page.getByRole('button', { name: 'Nora Whitcombe' }).waitFor();
  await invited.heading('Invitations to connect').waitFor({ state: 'detached' });

  await openProfileOfAiko();
  await inviter.waitForText('You are connected!');
});
