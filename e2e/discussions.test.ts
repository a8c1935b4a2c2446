/*
 * Runs a discussion between an attendee and a moderator on two phones, with the sandbox as a third
 * writer and as the one that schedules the chat's end. The tests share the room, its messages and
 * both logins, so they need their order: "Chalk, mostly." and "Buy my chalk!" come back in later
 * tests.
 */
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { discussionTestIds } from '../src/screens/chat/discussions/testIds';
import { chatTestIds } from '../src/screens/chat/testIds';
import { App, setUpApp } from './support/app';
import { aiko, idris, logInAs, nora, TITLE } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { hold } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const attendee = setUpApp();
const moderator = new App();

const budgets = { eventId: FERNLIGHT_ID, discussionId: fernlightId('discussion', 'small budgets') };

/**
 * Leaves out elements that are in the page but not visible, such as those of a screen behind the
 * current one.
 */
const shown = (app: App, testId: string) => app.page.getByTestId(testId).filter({ visible: true });
const message = (app: App, text: string) =>
  shown(app, discussionTestIds.MESSAGE_TEXT).getByText(text, { exact: true });

/**
 * The placeholder tells the two inputs apart: "Message" writes to the room, "Reply" to the open
 * thread.
 */
async function send(app: App, text: string, field = 'Message'): Promise<void> {
  await app.page.getByPlaceholder(field, { exact: true }).fill(text);
  await shown(app, chatTestIds.SEND_BUTTON).click();
}

async function enter(app: App): Promise<void> {
  await app.restart(`${FORUM_ADDRESS}/guide/discussions`);
  await app.page.getByRole('button', { name: /Big ideas for tiny budgets/ }).click();
  await shown(app, discussionTestIds.MESSAGE).first().waitFor();
}

it('brings an attendee and a moderator to the forum', async () => {
  const browser = attendee.phone.browser();
  if (!browser) throw new Error('The first phone has no browser');
  await moderator.install(browser);
  const arrive = async (app: App, person: typeof nora) => {
    await app.openEvent(TITLE);
    await logInAs(app, person);
  };
  await Promise.all([arrive(attendee, nora), arrive(moderator, idris)]);
});

it('lets both into a discussion', async () => {
  await Promise.all([attendee, moderator].map(enter));
  await send(attendee, 'Chalk, mostly.');
  await message(moderator, 'Chalk, mostly.').waitFor();
});

it('keeps replies in their thread, and the room current meanwhile', async () => {
  await hold(message(moderator, 'Chalk, mostly.'));
  await moderator.press('Reply');
  await send(moderator, 'Which colours?', 'Reply');
  await attendee.press('1 reply');
  await message(attendee, 'Which colours?').waitFor();
  await shown(attendee, `${discussionTestIds.MESSAGE}-header-moderator-tag`).waitFor();
  // Written to the room while both phones are in the thread. They must find it when they return.
  await sandbox.discuss('write', { ...budgets, from: aiko.id, text: 'Buy my chalk!' });
  await send(attendee, 'All of them.', 'Reply');
  await message(moderator, 'All of them.').waitFor();

  for (const app of [attendee, moderator]) {
    await shown(app, 'navigation-header-back-button').last().click();
    await shown(app, discussionTestIds.REPLIES).getByText('2 replies').waitFor();
    await message(app, 'Buy my chalk!').waitFor();
    // A reply belongs to its thread and must not appear in the room.
    expect(await message(app, 'All of them.').count()).toBe(0);
  }
});

it('leads from a thread back to the room after another login', async () => {
  await attendee.press('2 replies');
  await message(attendee, 'All of them.').waitFor();
  // Both the login and the sync sessions end, after which the app has to ask for another login.
  await sandbox.endLogin(nora.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await attendee.page.getByText("You've been logged out").waitFor();
  await attendee.logIn(nora);
  // This message is in the room and not in the thread, so it shows where the login has led.
  await message(attendee, 'Buy my chalk!').waitFor();
});

it("lets the moderator delete somebody else's message, to which nobody can reply any more", async () => {
  await hold(message(attendee, 'Buy my chalk!'));
  await attendee.press('Reply');
  // A reply is already typed, so the button is disabled later because of the deletion and not
  // because of an empty field.
  await attendee.page.getByPlaceholder('Reply', { exact: true }).fill('Which colours?');
  await hold(message(moderator, 'Buy my chalk!'));
  await moderator.press('Delete');
  // The second press confirms the first.
  await moderator.press('Delete message');
  await attendee.page.getByText('Message deleted').waitFor();
  expect(await shown(attendee, chatTestIds.SEND_BUTTON).isDisabled()).toBe(true);
  await attendee.goBack();
  // `count()` doesn't wait, so a message that stays must be visible first.
  await message(attendee, 'Chalk, mostly.').waitFor();
  expect(await message(attendee, 'Buy my chalk!').count()).toBe(0);
});

it('carries a picture without a text', async () => {
  await shown(attendee, chatTestIds.ATTACH_BUTTON).click();
  // Listens before the press that opens the chooser. The wait for the response below is likewise
  // set up before the file is chosen.
  const chooser = attendee.page.waitForEvent('filechooser');
  await attendee.press('Choose from library');
  const served = attendee.page.waitForResponse((response) =>
    /getCdnImageUrl/.test(response.request().postData() ?? ''),
  );
  await (await chooser).setFiles('assets/icon.png');
  await served;
  await shown(attendee, chatTestIds.SEND_BUTTON).click();
  await shown(moderator, discussionTestIds.MESSAGE).locator('img[src*="chat-pictures"]').waitFor();
});

it('warns before the chat closes, until that is dismissed', async () => {
  await sandbox.discuss('schedule', { ...budgets, opensIn: -60, closesIn: 5 });
  await enter(attendee);
  // The chat closes in 5 minutes, and the number falls while the test runs, so any single digit
  // will do.
  await attendee.page.getByText(/The chat will close in \d minute/).waitFor();
  await attendee.press('DONE');
  await shown(attendee, discussionTestIds.CLOSING_WARNING).waitFor({ state: 'detached' });
});
