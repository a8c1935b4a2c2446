/*
 * Measures how long typical actions keep the app's main thread busy, and compares the results with
 * budgets. A case is a list of steps that run on a simulated phone which has already downloaded
 * its event. For each round the app starts afresh, the leading steps run until the page is idle,
 * and the work of the last step is recorded. The medians of the rounds are then held against the
 * limits of the case. A crowded day and the comparison of two event sizes need other data, so they
 * use phones of their own.
 */
import { availableParallelism, loadavg } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { App } from '../../e2e/support/app';
import { createSandboxClient } from '../../e2e/support/sandboxClient';
import { attendeeChannel } from '../../sandbox/documents';
import { SAMPLE_ATTENDEE } from '../../sandbox/events/generateEvent';
import { calendarTestIds } from '../../src/components/calendar/testIds';
import { guideTestIds } from '../../src/components/eventGuide/testIds';
import { scheduleListTestIds } from '../../src/components/scheduleList/testIds';
import { eventsTestIds } from '../../src/screens/events/testIds';
import { moreTestIds } from '../../src/screens/more/testIds';
import {
  type BenchPhone,
  DEFAULT_EVENT_SIZE,
  getEventPath,
  measureDownload,
  requireExport,
  scrollToEnd,
  withBenchPhone,
} from './benchPhone';
import { type MainThreadTime, measureMainThread, waitUntilIdle } from './mainThread';
import { compareDurations, formatMilliseconds, type Measurement, median } from './measurement';

/** Turns off the JIT compiler of Chromium, since phones run JavaScript without one. */
export const PHONE_SPEED_SWITCHES = ['--js-flags=--max-opt=0'];

/**
 * With three rounds, the median ignores a single outlier.
 */
export const ROUNDS = 3;

/**
 * A limit that is left out is neither shown nor checked.
 */
type Budget = Partial<MainThreadTime>;

const START_TO_DIRECTORY: Budget = { total: 810 };
const START_TO_GUIDE: Budget = { total: 2000 };
export const FIRST_VISIT: Budget = { total: 350, longestTask: 120 };
export const DETAIL_PAGE: Budget = { total: 300 };
const RETURN_TO_TAB: Budget = { total: 100 };
export const FLINGING: Budget = { longestTask: 120 };
const MANY_CHANGES: Budget = { total: 1100, longestTask: 100 };

/** An action of the user, until its result is visible. */
export type Step = (phone: BenchPhone) => Promise<unknown>;

/** The app restarts for each case. Only the last step is measured, the others lead to it. */
export type BudgetCase = [what: string, budget: Budget, ...steps: Step[]];

/**
 * In the case "return to the schedule", the first visit of the schedule only prepares the second,
 * which is measured. This list is built while the module loads, so the steps it names have to
 * remain function declarations, which are hoisted. As constants further down, they would not be
 * initialized yet.
 */
const budgets: BudgetCase[] = [
  ['start to the directory', START_TO_DIRECTORY, toDirectory],
  ['start to the guide', START_TO_GUIDE, toGuide],
  ['first visit of the schedule', FIRST_VISIT, toGuide, toTab('schedule')],
  ['first visit of the profile', FIRST_VISIT, toGuide, toTab('profile')],
  ['the page of a session', DETAIL_PAGE, toGuide, toTab('schedule'), pressStep(scheduleListTestIds.SESSION)],
  ['return to the guide', RETURN_TO_TAB, toGuide, toTab('profile'), toTab('home')],
  ['return to the schedule', RETURN_TO_TAB, toGuide, toTab('schedule'), toTab('home'), toTab('schedule')],
  ['flinging through the schedule', FLINGING, toGuide, toTab('schedule'), fling],
  ['500 sessions change, 2,000 loaded', MANY_CHANGES, toGuide, toTab('schedule'), fling, changeSessions],
  ['the same after a reconnect', MANY_CHANGES, toGuide, toTab('schedule'), fling, reconnect, changeSessions],
  ['first visit of 2,000 speakers', FIRST_VISIT, toGuide, toTab('more'), toList('Speakers')],
  ['flinging through 2,000 speakers', FLINGING, toGuide, toTab('more'), toList('Speakers'), fling],
  ['first visit of 2,000 exhibitors', FIRST_VISIT, toGuide, toTab('more'), toList('Exhibitors')],
  ['flinging through 2,000 exhibitors', FLINGING, toGuide, toTab('more'), toList('Exhibitors'), fling],
];

/**
 * The phones run one after the other, so they don't compete for the processor. The load of the
 * machine is read last, after all that work, and has no target, so it can't make the benchmark
 * fail.
 */
export const budgetMeasurements = [
  requireExport('the budgets of the screens', async () => [
    ...(await withBenchPhone(DEFAULT_EVENT_SIZE, PHONE_SPEED_SWITCHES, (phone) => measureBudgets(phone))),
    await withBenchPhone(DEFAULT_EVENT_SIZE, PHONE_SPEED_SWITCHES, measureCrowdedDay),
    compareDurations(
      'first page at 10,000 sessions',
      await firstPage(10_000),
      'that at 500',
      await firstPage(500),
      1.5,
    ),
    {
      what: 'load of the machine',
      measured: `${loadavg()[0]?.toFixed(1)} on ${availableParallelism()} cores`,
    },
  ]),
];

/** Measures only the budgets whose names contain the given words. */
export const measureMatchingBudgets = (words: string) =>
  requireExport(words, () =>
    withBenchPhone(DEFAULT_EVENT_SIZE, PHONE_SPEED_SWITCHES, (phone) =>
      measureBudgets(
        phone,
        budgets.filter(([what]) => what.includes(words)),
      ),
    ),
  );

async function measureBudgets(phone: BenchPhone, lines = budgets): Promise<Measurement[]> {
  // Downloads the event once for all cases, so that no case includes the download. The cases share
  // this phone, so the sessions changed by one case stay changed for the next.
  await measureDownload(phone);
  const findings: Measurement[] = [];
  for (const [what, budget, ...steps] of lines) {
    // Scrolling through a whole list takes long, and its result varies little. So it is measured only once.
    findings.push(
      compareWithBudget(
        what,
        await measureLastStep(phone, steps, steps.includes(fling) ? 1 : ROUNDS),
        budget,
      ),
    );
  }
  return findings;
}

/** Uses a phone of its own, since it logs in: an attendee's schedule opens with the calendar instead of the list. */
async function measureCrowdedDay(phone: BenchPhone): Promise<Measurement> {
  const { app, event, world } = phone;
  const attendeeId = SAMPLE_ATTENDEE.id;
  const sessions = event.documents.filter(({ type }) => type === 'Session').slice(0, 60);
  const inMinutes = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  // The session at index 0 lasts from now until 90 minutes from now, the one at index 59 from 59
  // minutes ago until 31 minutes from now. So all 60 overlap at the present moment, and still do
  // for the next half hour, while the rounds run.
  sessions.forEach((session, index) => {
    world.documents.save(event, { ...session, startTime: inMinutes(-index), endTime: inMinutes(90 - index) });
    // Puts the session on the attendee's own schedule, in the channel of that attendee. The
    // sessions alone would only be part of the event's public list.
    world.documents.save(event, {
      type: 'AttendeeSchedule',
      id: `${session.id}/${attendeeId}`,
      channels: [attendeeChannel(event, attendeeId)],
      sessionId: session.id,
      attendeeId,
      inviteeSessionStatus: 'REGISTERED',
      deleted: false,
    });
  });
  await measureDownload(phone);
  await toGuide(phone);
  await app.openTab('profile');
  await app.press('Log in');
  await app.askForCode(SAMPLE_ATTENDEE);
  await app.enterCode(await createSandboxClient(() => world.origin).readLoginCode(SAMPLE_ATTENDEE.email));

  const toCalendar: Step = async () => {
    await app.openTab('schedule');
    await findVisible(app, calendarTestIds.TRUNCATED_CARD).waitFor();
  };
  // Opens the calendar once before the rounds, so that the first of them doesn't include the wait
  // for the attendee's data after the login.
  await toCalendar(phone);
  return compareWithBudget(
    'a day with 60 overlapping sessions',
    await measureLastStep(phone, [toGuide, toCalendar], ROUNDS),
    FIRST_VISIT,
  );
}

/**
 * Gives each size a new sandbox and browser, and returns only the total time, without the longest
 * task.
 */
const firstPage = (sessions: number): Promise<number> =>
  withBenchPhone({ sessions, documents: sessions }, PHONE_SPEED_SWITCHES, async (phone) => {
    await measureDownload(phone);
    return (await measureLastStep(phone, [toGuide, toTab('schedule')], ROUNDS)).total;
  });

export async function measureLastStep(
  phone: BenchPhone,
  steps: Step[],
  rounds: number,
): Promise<MainThreadTime> {
  const times: MainThreadTime[] = [];
  for (let round = 0; round < rounds; round += 1) {
    // Leaves the app, so that the first step has to load it again and nothing rendered in the
    // previous round is reused.
    await phone.app.restart('about:blank');
    for (const step of steps.slice(0, -1)) {
      await step(phone);
      // Work that a leading step leaves behind would otherwise be counted as part of the measured
      // step.
      await waitUntilIdle(phone.app.page);
    }
    times.push(await measureMainThread(phone.app.page, async () => steps.at(-1)?.(phone)));
  }
  // The two medians are taken separately and may come from different rounds. Totals of 300, 340
  // and 900 give 340, while longest tasks of 50, 130 and 60 give 60.
  return {
    total: median(times.map(({ total }) => total)),
    longestTask: median(times.map(({ longestTask }) => longestTask)),
  };
}

export function compareWithBudget(what: string, work: MainThreadTime, budget: Budget): Measurement {
  // Serves both the result and the budget. A part that is missing or zero is dropped along with
  // its comma.
  const describe = ({ total, longestTask }: Budget) =>
    [total && formatMilliseconds(total), longestTask && `longest task ${formatMilliseconds(longestTask)}`]
      .filter(Boolean)
      .join(', ');
  // A missing limit becomes infinite, so any time meets it. Both given limits have to be met, and
  // reaching one exactly is enough: with 350 and 120, a total of 340 with a longest task of 130
  // fails.
  const { total = Number.POSITIVE_INFINITY, longestTask = Number.POSITIVE_INFINITY } = budget;
  return {
    what: `main thread, ${what}`,
    measured: describe(work),
    target: describe(budget),
    isMet: work.total <= total && work.longestTask <= longestTask,
  };
}

/** Searches by test id, since a search by role would keep the main thread busy itself. */
export const findVisible = ({ page }: App, testId: string) =>
  page.locator(`[data-testid="${testId}"]:not([aria-hidden="true"] *)`).first();

/**
 * Waits for the card of a downloaded event, so it needs a phone on which the download has already
 * taken place.
 */
async function toDirectory({ app }: BenchPhone): Promise<void> {
  await app.page.goto('/');
  await findVisible(app, eventsTestIds.DOWNLOADED_EVENT_CARD).waitFor();
}

/**
 * Loads the page anew instead of navigating within the app, which is why it can be the first step
 * after the blank page.
 */
export async function toGuide({ app, event }: BenchPhone): Promise<void> {
  await app.page.goto(getEventPath(event, 'guide'));
  await findVisible(app, guideTestIds.SCREEN).waitFor();
  await waitForSplashToDisappear(app);
}

/**
 * The splash screen covers the idle page for a while. Its disappearance counts towards the start, not the next step.
 */
export const waitForSplashToDisappear = ({ page }: App) =>
  page.locator('[data-testid=event-splash][aria-hidden=true]').waitFor({ state: 'attached' });

/**
 * The element is looked up when the step runs, not when the list of cases is built.
 */
export function pressStep(testId: string): Step {
  return ({ app }) => findVisible(app, testId).click();
}

export function toTab(name: Parameters<App['openTab']>[0]): Step {
  return ({ app }) => app.openTab(name);
}

function toList(page: string): Step {
  return async ({ app }) => {
    // The search is limited to the visible menu and to the exact text, so that longer entries
    // containing the same word don't match.
    await findVisible(app, moreTestIds.SCROLL_VIEW).getByText(page, { exact: true }).click();
    await findVisible(app, 'contact-list-screen-list-item').waitFor();
  };
}

/**
 * Needs to remain one shared function, since measureBudgets recognizes it by identity to reduce
 * the rounds to one. An inline copy in a case would be measured three times.
 */
function fling({ app }: BenchPhone): Promise<void> {
  return scrollToEnd(app);
}

/** Interrupts the connection, after which the list reloads all its pages. */
async function reconnect({ app }: BenchPhone): Promise<void> {
  await app.phone.setOffline(true);
  await wait(500);
  await app.phone.setOffline(false);
  await wait(2000);
}

/** Changes the last 500 sessions, which are visible at the end of the list. */
async function changeSessions({ app, event, world }: BenchPhone): Promise<void> {
  // The filter returns a new array, so sorting it leaves the order of the event's documents alone.
  // Start times in ISO format sort by time when compared as text.
  const sessions = event.documents.filter(({ type }) => type === 'Session');
  const byStart = sessions.sort((one, other) => String(one.startTime).localeCompare(String(other.startTime)));
  // The time makes the name new in each run, so a room left from an earlier change can't end the
  // wait below.
  const locationName = `Room ${Date.now()}`;
  for (const session of byStart.slice(-500)) world.documents.save(event, { ...session, locationName });
  // Looks for the new name in the page's text, so the list has to be scrolled to its end first.
  // Checking only every 200 ms adds little work of its own to the measured thread.
  await app.page.waitForFunction(`document.body.textContent.includes('${locationName}')`, null, {
    polling: 200,
    timeout: 120_000,
  });
}

/**
 * The script is added to the current document only, so this step has to follow the one that loads
 * the app, and again after each restart.
 */
export const skipNativeFrames: Step = ({ app }) =>
  app.page.addScriptTag({ path: join(__dirname, 'skipNativeFrames.js') });
