import { setTimeout as wait } from 'node:timers/promises';
import { nora } from '../../e2e/support/fernlight';
import { discussionTestIds } from '../../src/screens/chat/discussions/testIds';
import { chatTestIds } from '../../src/screens/chat/testIds';
import { meTestIds } from '../../src/screens/me/testIds';
import { moreTestIds } from '../../src/screens/more/testIds';
import { addressOf, type BenchPhone, downloadAndLogIn, onBenchPhone, withExport } from './benchPhone';
import {
  AS_ON_PHONES,
  DETAIL_PAGE,
  FIRST_VISIT,
  inFront,
  judge,
  type Line,
  measureLastStep,
  press,
  ROUNDS,
  type Step,
  skipNativeFrames,
  toGuide,
  toTab,
} from './budgets';
import type { Finding } from './measuring';

/** Stays until the screen's animations are over: between two of them the page looks idle. */
function watching(step: Step): Step {
  return (phone) => step(phone).then(() => wait(2500));
}

function pressPage(name: string): Step {
  return ({ app }) => inFront(app, moreTestIds.SCROLL_VIEW).getByText(name, { exact: true }).click();
}

const toPage = (name: string): Step[] => [toGuide, toTab('more'), pressPage(name)];
const toOwn = (entry: string): Step[] => [toGuide, toTab('profile'), press(meTestIds.menuEntry(entry))];
const toAttendees = [toGuide, toTab('community'), press('Attendee-Block-Button')];
const toGame = [toGuide, toTab('more'), watching(pressPage('Game Center'))];
const openFirstRow = press('contact-list-screen-list-item');
const toDiscussions: Step = ({ app, event }) => app.page.goto(addressOf(event, 'guide/discussions'));
const openDiscussion: Step = async ({ app }) => {
  await app.page.locator('button[aria-label*="Big ideas for tiny budgets"]').first().click();
  await inFront(app, discussionTestIds.MESSAGE).waitFor();
};

/** The screens for which a generated event has nothing to show. */
const budgets: Line[] = [
  ['first visit of the more tab', FIRST_VISIT, toGuide, toTab('more')],
  ['first visit of the attendees', FIRST_VISIT, ...toAttendees],
  ['the page of an attendee', DETAIL_PAGE, ...toAttendees, openFirstRow],
  ['the page of a speaker', DETAIL_PAGE, ...toPage('Speakers'), openFirstRow],
  ['first visit of the exhibitors by category', FIRST_VISIT, ...toPage('Exhibitors')],
  [
    'the page of an exhibitor',
    DETAIL_PAGE,
    ...toPage('Exhibitors'),
    press('banner-carousel-page-0-row-0-logo-0'),
  ],
  ['first visit of the messages', FIRST_VISIT, ...toOwn('messages')],
  ['a conversation', DETAIL_PAGE, ...toOwn('messages'), press(chatTestIds.CHANNEL_PREVIEW)],
  ['a discussion, as the first chat', FIRST_VISIT, toDiscussions, openDiscussion],
  ['first visit of the announcements', FIRST_VISIT, ...toOwn('announcements')],
];

/**
 * These enter with an animation that costs a phone's JavaScript nothing. They are judged without its
 * frames; what the browser takes with them is told too.
 */
const animatedBudgets: Line[] = [
  ['first visit of the community', FIRST_VISIT, toGuide, watching(toTab('community'))],
  ['first visit of the game', FIRST_VISIT, ...toGame],
  ['first visit of the leaderboard', FIRST_VISIT, ...toGame, watching(press('gamecenter-leaders-tab'))],
];

export const demoScreenMeasurements = [
  withExport('the screens of the demo event', () => onBenchPhone('demo', AS_ON_PHONES, measureScreens)),
];

async function measureScreens(phone: BenchPhone): Promise<Finding[]> {
  await downloadAndLogIn(phone, nora);
  const findings: Finding[] = [];
  for (const [what, budget, ...steps] of budgets) {
    findings.push(judge(what, await measureLastStep(phone, steps, ROUNDS), budget));
  }
  for (const [what, budget, ...steps] of animatedBudgets) {
    const whole = judge(`${what}, with all frames`, await measureLastStep(phone, steps, ROUNDS), budget);
    const work = await measureLastStep(
      phone,
      [...steps.slice(0, -1), skipNativeFrames, ...steps.slice(-1)],
      ROUNDS,
    );
    findings.push(
      { what: whole.what, measured: whole.measured },
      judge(`${what}, without the frames that phones draw natively`, work, budget),
    );
  }
  return findings;
}
