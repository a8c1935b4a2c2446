/*
 * Measures screens of the demo event, each at the end of a path of steps that begins at the guide
 * or at a page's address. A case names the screen, its budget and its steps, and only the last
 * step is measured: the ones before it just lead there. `measureScreens` logs in once and walks
 * through all cases on the same phone. Cases with animations are measured twice, with and without
 * the frames that phones draw natively.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { nora } from '../../e2e/support/fernlight';
import { discussionTestIds } from '../../src/screens/chat/discussions/testIds';
import { chatTestIds } from '../../src/screens/chat/testIds';
import { meTestIds } from '../../src/screens/me/testIds';
import { moreTestIds } from '../../src/screens/more/testIds';
import { type BenchPhone, downloadAndLogIn, getEventPath, requireExport, withBenchPhone } from './benchPhone';
import {
  type BudgetCase,
  compareWithBudget,
  DETAIL_PAGE,
  FIRST_VISIT,
  findVisible,
  measureLastStep,
  PHONE_SPEED_SWITCHES,
  pressStep,
  ROUNDS,
  type Step,
  skipNativeFrames,
  toGuide,
  toTab,
} from './budgets';
import type { Measurement } from './measurement';

/** Waits until the screen's animations have ended, since the page looks idle between two of them. */
function withAnimations(step: Step): Step {
  // The pause is part of the step, so a measured step lasts at least 2.5 seconds. Budgets for such
  // steps therefore have to concern the work done, not the time that passes.
  return (phone) => step(phone).then(() => wait(2500));
}

function pressPage(name: string): Step {
  // Without `exact`, the text would also match entries that merely contain the name.
  return ({ app }) => findVisible(app, moreTestIds.SCROLL_VIEW).getByText(name, { exact: true }).click();
}

/**
 * The order of these steps matters, since the last one is measured. A case that spreads this path
 * and adds a step measures the added step instead.
 */
const toPage = (name: string): Step[] => [toGuide, toTab('more'), pressPage(name)];
const toOwn = (entry: string): Step[] => [toGuide, toTab('profile'), pressStep(meTestIds.menuEntry(entry))];
const toAttendees = [toGuide, toTab('community'), pressStep('Attendee-Block-Button')];
/**
 * The pause also helps where this path is only a prefix: the leaderboard's tab is pressed when the
 * game's own animation is over.
 */
const toGame = [toGuide, toTab('more'), withAnimations(pressPage('Game Center'))];
const openFirstRow = pressStep('contact-list-screen-list-item');
/**
 * Opens the discussions by address instead of through the tabs, so no chat has been opened on the
 * way and `openDiscussion` is the first.
 */
const toDiscussions: Step = ({ app, event }) => app.page.goto(getEventPath(event, 'guide/discussions'));
const openDiscussion: Step = async ({ app }) => {
  await app.page.locator('button[aria-label*="Big ideas for tiny budgets"]').first().click();
  // Ends the step only when a message is visible, so that loading the conversation counts too.
  await findVisible(app, discussionTestIds.MESSAGE).waitFor();
};

/** Screens that would be empty in a generated event, so they are measured with the demo event. */
const budgets: BudgetCase[] = [
  ['first visit of the more tab', FIRST_VISIT, toGuide, toTab('more')],
  ['first visit of the attendees', FIRST_VISIT, ...toAttendees],
  ['the page of an attendee', DETAIL_PAGE, ...toAttendees, openFirstRow],
  ['the page of a speaker', DETAIL_PAGE, ...toPage('Speakers'), openFirstRow],
  ['first visit of the exhibitors by category', FIRST_VISIT, ...toPage('Exhibitors')],
  [
    'the page of an exhibitor',
    DETAIL_PAGE,
    ...toPage('Exhibitors'),
    pressStep('banner-carousel-page-0-row-0-logo-0'),
  ],
  ['first visit of the messages', FIRST_VISIT, ...toOwn('messages')],
  ['a conversation', DETAIL_PAGE, ...toOwn('messages'), pressStep(chatTestIds.CHANNEL_PREVIEW)],
  ['a discussion, as the first chat', FIRST_VISIT, toDiscussions, openDiscussion],
  ['first visit of the announcements', FIRST_VISIT, ...toOwn('announcements')],
];

/**
 * Screens that open with an animation, which phones run natively. So their budgets apply to the time without its
 * frames. The time with all frames, as in a browser, is only reported.
 */
const animatedBudgets: BudgetCase[] = [
  ['first visit of the community', FIRST_VISIT, toGuide, withAnimations(toTab('community'))],
  ['first visit of the game', FIRST_VISIT, ...toGame],
  [
    'first visit of the leaderboard',
    FIRST_VISIT,
    ...toGame,
    withAnimations(pressStep('gamecenter-leaders-tab')),
  ],
];

export const demoScreenMeasurements = [
  requireExport('the screens of the demo event', () =>
    withBenchPhone('demo', PHONE_SPEED_SWITCHES, measureScreens),
  ),
];

async function measureScreens(phone: BenchPhone): Promise<Measurement[]> {
  await downloadAndLogIn(phone, nora);
  const findings: Measurement[] = [];
  for (const [what, budget, ...steps] of budgets) {
    findings.push(compareWithBudget(what, await measureLastStep(phone, steps, ROUNDS), budget));
  }
  // Each case runs both ways in turn, with the same steps and the same number of rounds, so the
  // two results differ only in the skipped frames.
  for (const [what, budget, ...steps] of animatedBudgets) {
    const whole = compareWithBudget(
      `${what}, with all frames`,
      await measureLastStep(phone, steps, ROUNDS),
      budget,
    );
    // Inserts `skipNativeFrames` directly before the measured step. For the leaderboard the steps
    // become guide, more tab, game, `skipNativeFrames`, leaderboard. At the end of the list it
    // would itself be the measured step.
    const work = await measureLastStep(
      phone,
      [...steps.slice(0, -1), skipNativeFrames, ...steps.slice(-1)],
      ROUNDS,
    );
    findings.push(
      { what: whole.what, measured: whole.measured },
      compareWithBudget(`${what}, without the frames that phones draw natively`, work, budget),
    );
  }
  return findings;
}
