/*
 * Runs a live Q&A between two phones, an attendee's and a moderator's, and checks that what one
 * does shows up on the other. The first test logs both in and opens the same session on each; the
 * rest continue there. One question moves on from test to test: asked, approved, answered,
 * displayed and finally declined. The last test closes the Q&A for new questions, so it has to
 * stay at the end.
 */
import type { Locator } from 'playwright-core';
import { fernlightId } from '../sandbox/events/fernlight/forum';
import { moderatorTestIds } from '../src/screens/liveQA/moderator/testIds';
import { sessionTestIds } from '../src/screens/session/testIds';
import { App, setUpApp } from './support/app';
import { FERNLIGHT_TITLE, idris, logInAs, nora } from './support/fernlight';
import { askQuestion, questionCard } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const attendee = setUpApp();
/**
 * Not set up by `setUpApp` like the attendee: the first test installs it in the attendee's
 * browser, once that is running.
 */
const moderator = new App();

const QUESTION = 'Who waters the planters in August?';
const ANSWER = 'The caretaker, from the rain tank.';
const NEIGHBOURS_QUESTION = 'Who puts out the barriers';

const SESSION_PAGE = `${FORUM_ADDRESS}/schedule/sessions/${fernlightId('session', 'schoolStreets')}`;

const press = (within: Locator, name: string) => within.getByRole('button', { name, exact: true }).click();

const attendeesCard = (text: string) => questionCard(attendee, text);

/**
 * Opens the tab and returns the card once it is there, so a call is also a check that the question
 * has arrived in that tab. The test id of a tab can end in `-New-Questions`, which the pattern
 * allows for.
 */
async function moderatorsCard(tab: 'PENDING' | 'APPROVED' | 'ANSWERED' | 'DECLINED', text: string) {
  await moderator.page
    .getByTestId(new RegExp(`^${moderatorTestIds[`${tab}_TAB`]}(-New-Questions)?$`))
    .click();
  const card = moderator.page.getByTestId(`${moderatorTestIds[tab]}-question-card`).filter({ hasText: text });
  await card.waitFor();
  return card;
}

test('only the moderator sees pending questions and the moderator tools', async () => {
  const browser = attendee.phone.browser();
  // Playwright's type allows a context without a browser, so this also narrows the type for
  // `install`.
  if (!browser) throw new Error('The phone has no browser');
  await moderator.install(browser);
  await Promise.all([attendee.openEvent(FERNLIGHT_TITLE), moderator.openEvent(FERNLIGHT_TITLE)]);
  await logInAs(attendee, nora);
  await logInAs(moderator, idris);
  await Promise.all(
    [attendee, moderator].map(async (app) => {
      await app.restart(SESSION_PAGE);
      await app.page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();
    }),
  );

  // The order gives the zero below its meaning: the pending question exists on the moderator's
  // phone, and the attendee's list has loaded, before `count()` looks once without waiting.
  await moderatorsCard('PENDING', 'Which sign did drivers');
  await attendeesCard(NEIGHBOURS_QUESTION).waitFor();
  expect(await attendee.page.getByText('Which sign did drivers').count()).toBe(0);
  expect(await attendee.page.getByTestId('Header-More-Button').count()).toBe(0);
}, 240_000);

test('an anonymous question hides its author from the moderator, and appears once it is approved', async () => {
  await askQuestion(attendee, QUESTION, { isAnonymous: true });

  const card = await moderatorsCard('PENDING', QUESTION);
  expect(await card.textContent()).not.toContain(nora.firstName);
  await press(card, 'Approve');
  await attendeesCard(QUESTION).getByText('You asked this question').waitFor();
});

test("the moderator sees the attendee's vote", async () => {
  await press(attendeesCard(NEIGHBOURS_QUESTION), 'Upvote question');
  // The 16 has to include the vote that was just given.
  await (await moderatorsCard('APPROVED', NEIGHBOURS_QUESTION)).getByText('16 votes').waitFor();
});

test('the attendee sees the written answer, the displayed question, and that a question is declined', async () => {
  await press(await moderatorsCard('APPROVED', QUESTION), 'Write response');
  await moderator.page.getByRole('textbox', { name: 'Write response' }).fill(ANSWER);
  await moderator.waitForBriefText('Your response has been posted.', () =>
    moderator.press('Submit response'),
  );

  // Looked up by the answer, so the card is found only once it contains the response.
  await press(await moderatorsCard('APPROVED', ANSWER), 'Display question');
  const onDisplay = attendee.page.getByTestId('live-qa-attendee-screen-current-question');
  await onDisplay.filter({ hasText: QUESTION }).filter({ hasText: ANSWER }).waitFor();

  // The question has to leave the display before it is looked for among the answered ones.
  await moderator.page.getByTestId(`${moderatorTestIds.APPROVED}-current-question-undisplay-button`).click();
  await attendeesCard(QUESTION).waitFor();
  await press(await moderatorsCard('ANSWERED', QUESTION), 'Decline');
  // Called just for its wait: the question must have reached the declined tab before the
  // attendee's list is checked.
  await moderatorsCard('DECLINED', QUESTION);
  await attendeesCard(QUESTION).waitFor({ state: 'hidden' });
});

test('attendees can’t ask questions after the time limit', async () => {
  await moderator.press('Open moderator tools menu');
  await moderator.press('Time limit settings');
  // Both times are in the past, so the time limit is over as soon as it is saved, and both phones
  // must show the closed banner.
  for (const [field, time] of [
    ['Starts', '2020-03-02T09:00'],
    ['Ends', '2020-03-02T10:00'],
  ] as const) {
    await moderator.press(field);
    await moderator.page.getByLabel(field, { exact: true }).fill(time);
  }
  await moderator.page.getByTestId(`${moderatorTestIds.TIME_SETTINGS}-save`).click();

  for (const { page } of [moderator, attendee]) await page.getByTestId('TimerBanner-Closed').waitFor();
  await attendee.page.getByRole('button', { name: 'Ask a question' }).waitFor({ state: 'hidden' });
});
