/*
 * Follows a poll on two phones in one browser, one for an attendee and one for a moderator, and
 * checks that what either does reaches the other without a reload. The first test logs both in and
 * opens the same poll, which the next two rely on; the last one uses the moderator's phone alone.
 */
import { fernlightId } from '../sandbox/events/fernlight/forum';
import { sessionTestIds } from '../src/screens/session/testIds';
import { App, setUpApp } from './support/app';
import { FERNLIGHT_TITLE, idris, logInAs, nora } from './support/fernlight';
import { answerPoll, pollCard } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const attendee = setUpApp();
const moderator = new App();

const QUESTION = 'Would you start one on Monday?';

/**
 * The test ID is optional: without it, the card is found wherever it stands, and with it, in a
 * particular role such as the displayed question.
 */
const card = (app: App, testID?: string) => pollCard(app, QUESTION, testID);

async function openPolls(app: App, session: string) {
  await app.restart(`${FORUM_ADDRESS}/schedule/sessions/${fernlightId('session', session)}`);
  await app.page.getByTestId(sessionTestIds.LIVE_POLLING_CARD).click();
}

test('attendees see a question as soon as the moderator opens it', async () => {
  const browser = attendee.phone.browser();
  if (!browser) throw new Error('The phone has no browser');
  await moderator.install(browser);
  await Promise.all([attendee.openEvent(FERNLIGHT_TITLE), moderator.openEvent(FERNLIGHT_TITLE)]);
  await logInAs(attendee, nora);
  await logInAs(moderator, idris);
  // Both phones have to be on the same session before the switch is pressed, so that the change
  // arrives while the attendee is watching.
  await Promise.all([attendee, moderator].map((app) => openPolls(app, 'schoolStreets')));
  // The labels differ, 2 questions here and 3 for the moderator, because the question that isn't
  // open yet is missing for attendees.
  await attendee.press('Your school run, 2 questions');
  await moderator.press('Your school run, 3 questions');
  await attendee.page.getByText('Question closed').waitFor();
  // Counting doesn't wait, so the line above first makes sure that the poll has loaded; on an
  // empty screen, zero would prove nothing.
  expect(await card(attendee).count()).toBe(0);

  await moderator.page.getByText('Question closed').scrollIntoViewIfNeeded();
  await card(moderator).getByRole('switch').click();
  await card(attendee).waitFor();
}, 240_000);

test('an answer updates the results on both phones', async () => {
  await answerPoll(card(attendee), 'Hand me the cones');
  // One answer out of one makes 100%.
  await card(attendee).getByText('100%').waitFor();
  await card(moderator).getByText('1 response').waitFor();
});

test('the displayed question moves to the top', async () => {
  await card(moderator).getByRole('button', { name: 'Start live display' }).click();
  await card(attendee, 'question-displayed').getByText('(yours)').waitFor();
});

test("a session's only poll opens directly, and going back leads to the session", async () => {
  await openPolls(moderator, 'townHallLive');
  // No poll is chosen before this, so its results can appear only if the card led straight to it.
  await moderator.page.getByText('88 responses').waitFor();
  await moderator.press('Back');
  await moderator.page.getByTestId(sessionTestIds.LIVE_POLLING_CARD).waitFor();
});
