/*
 * Follows announcements from the sandbox to two phones, as list entries, notifications and links.
 * The tests form one sequence on shared state: later ones start on the screen and with the login
 * that earlier ones left, so they can't be reordered or run alone. From the fourth test on, both
 * phones are logged in as the same attendee, and what is read or accepted on one has to show on
 * the other.
 */
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { App, setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { installNotifications, pressNotification, waitForNotification } from './support/notifications';
import { sandbox } from './support/sandbox';
import { openAnnouncements } from './support/steps';

const app = setUpApp();
const second = new App();

const announce = (title: string, fields?: { attendeeId?: string; link?: string }) =>
  sandbox.announce(FERNLIGHT_ID, { title, body: `${title}, dear all.`, ...fields });

/**
 * Takes the first match, since the words are found as part of longer texts too, and Playwright
 * refuses to act on several matches. The default `page` is read at each call, so the helper
 * follows the app to a new page after a restart.
 */
const text = (words: string, { page } = app) => page.getByText(words).filter({ visible: true }).first();
/**
 * Has no `first()`, so that a count shows whether an announcement is listed twice.
 */
const row = (words: string, { page } = app) =>
  page.getByTestId('announcementListItem').filter({ hasText: words });
const dot = (words: string, phone = app) => row(words, phone).getByTestId(/-unread$/);

/**
 * Polls until the number is exact. There is no limit here, so a number that is never reached ends
 * in the test's timeout.
 */
async function waitForPushChannels(count: number) {
  while ((await sandbox.readPushChannels()).length !== count) await app.page.waitForTimeout(100);
}

test('the list of announcements offers notifications after a dismissal on the guide', async () => {
  await installNotifications(app);
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.press('Dismiss');
  await text("Don't miss out!").waitFor({ state: 'detached' });
  await openAnnouncements(app);
  await app.waitForBriefText('Notifications turned on.', () => app.press('Get notifications'));
  await waitForPushChannels(1);
});

test('a new announcement appears at once', async () => {
  await announce('Lunch is served');
  await dot('Lunch is served').waitFor();
});

test('an announcement made while the phone is offline appears once it is back online', async () => {
  await setOffline(app.phone, true);
  await announce('Soup is gone');
  await setOffline(app.phone, false);
  await dot('Soup is gone').waitFor();
  expect(await row('Soup is gone').count()).toBe(1);
  await app.goBack();
});

test('an announcement that is read on one phone is marked as read on the other', async () => {
  await logInAs(app, nora);
  // The login takes the number of channels from 1 to 4. Nothing is announced to the attendee
  // before all of them exist.
  await waitForPushChannels(4);
  const browser = app.phone.browser();
  if (browser) await second.install(browser);
  await second.openEvent(FERNLIGHT_TITLE);
  await logInAs(second, nora);
  await openAnnouncements(second);
  const link = `Sessions/${fernlightId('session', 'busNetwork')}`;
  await announce('Your talk moves', { attendeeId: nora.id, link });
  // The dot must have been there first. Otherwise the later wait for its absence would succeed
  // before the announcement has even arrived.
  await dot('Your talk moves', second).waitFor();

  await pressNotification(app, 'Your talk moves');
  await app.heading(programme.busNetwork.name).first().waitFor();
  await dot('Your talk moves', second).waitFor({ state: 'detached' });
  await app.goBack();
  await text('Featured Sessions').waitFor();
});

test('a tab keeps its screen when a push message opens another tab', async () => {
  await text('Speakers').click();
  await announce('See the plan', { link: 'Schedule' });
  await pressNotification(app, 'See the plan');
  await app.page.getByTestId('all-sessions-tab').waitFor();
  // The link has opened the schedule. The first tab must still show the list of speakers, not the
  // guide.
  await app.openTab('home');
  await text('Tomas Lindqvist').waitFor();
  await app.heading('Speakers').waitFor();
});

test('an announcement made while the app is closed arrives, and is marked as read once seen', async () => {
  await app.page.close();
  await announce('Doors close at ten');
  await app.restart();
  await pressNotification(app, 'Doors close at ten');
  await dot('Doors close at ten').waitFor();
  await dot('Doors close at ten', second).waitFor();
  // A row counts as seen only after a moment, and is marked as read when the app goes to the background. The first
  // attempts may come too early. Each return to the foreground starts a replication, so the attempts are 5 seconds
  // apart: with quicker ones, the phone would be busy with unfinished replications.
  for (let isRead = false; !isRead; ) {
    await app.setForeground(false);
    // A timeout counts as "not yet read" and leads to another round, rather than failing the test.
    isRead = await dot('Doors close at ten')
      .waitFor({ state: 'detached', timeout: 5000 })
      .then(
        () => true,
        () => false,
      );
    // Runs in the last round too, so the next tests find the app in the foreground.
    await app.setForeground(true);
  }
  await dot('Doors close at ten', second).waitFor({ state: 'detached' });
});

test('an attendee accepts an invitation in the list of announcements', async () => {
  await second.waitForBriefText('You have accepted', () => second.press('Accept'));
  await text('Yara Mansouri has invited you').waitFor({ state: 'detached' });
});

test('an announcement that the organiser deletes disappears from both phones and the notifications', async () => {
  await announce('Wrong room');
  // Makes sure that there is a notification to remove before the announcements are withdrawn.
  await waitForNotification(app, 'Wrong room');
  await sandbox.withdrawAllAnnouncements();
  await waitForNotification(app, 'Wrong room', false);
  for (const phone of [app, second]) await text('No announcements yet', phone).waitFor();
});

test('push messages stop when the attendee switches them off', async () => {
  await app.openTab('profile');
  await app.press('Settings');
  await app.press('Notifications');
  await app.page.getByRole('switch', { checked: true }).click();
  await waitForPushChannels(0);
  await app.page.getByRole('switch', { checked: false }).waitFor();
});
