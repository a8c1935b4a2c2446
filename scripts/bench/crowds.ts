/*
 * Measures how busy the main thread is when a screen holds very many rows: a live Q&A with 500
 * questions, for an attendee and for a moderator, and a directory of 5,000 attendees. Each
 * measurement gets its own bench phone with a generated event, prepares the data, logs in and
 * waits until the page is idle before it measures. `openCrowdedQA` does this for both Q&A
 * measurements and returns a function that starts the votes, so that the caller decides when the
 * list begins to change.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { createSandboxClient } from '../../e2e/support/sandboxClient';
import { SAMPLE_ATTENDEE } from '../../sandbox/events/generateEvent';
import { attendeeTestIds } from '../../src/screens/liveQA/attendee/testIds';
import { moderatorTestIds } from '../../src/screens/liveQA/moderator/testIds';
import { sessionTestIds } from '../../src/screens/session/testIds';
import {
  type BenchPhone,
  downloadAndLogIn,
  getEventPath,
  requireExport,
  scrollToEnd,
  withBenchPhone,
} from './benchPhone';
import {
  compareWithBudget,
  FIRST_VISIT,
  FLINGING,
  PHONE_SPEED_SWITCHES,
  skipNativeFrames,
  waitForSplashToDisappear,
} from './budgets';
import { measureMainThread, waitUntilIdle } from './mainThread';
import type { Measurement } from './measurement';

/**
 * Its 57 characters are spread over `TYPING_TIME_MS`, so one key is pressed about every 140 ms
 * (8000 / 57). A longer question is typed faster, not for longer.
 */
const QUESTION = 'Who pays for the planters, and who waters them in August?';

/** Long enough for the list to render new votes while the user types. */
const TYPING_TIME_MS = 8000;

/**
 * The events have few sessions and documents, so that the crowd under test is what makes a screen
 * heavy. The questions aren't part of the generated event: `openCrowdedQA` adds them.
 */
export const crowdMeasurements = [
  requireExport('the live Q&A with 500 questions', () =>
    withBenchPhone({ sessions: 50, documents: 200 }, PHONE_SPEED_SWITCHES, measureLiveQA),
  ),
  requireExport('a directory of 5,000 attendees', () =>
    withBenchPhone({ sessions: 50, documents: 200, attendees: 5000 }, PHONE_SPEED_SWITCHES, measureDirectory),
  ),
  requireExport('moderating 500 questions', () =>
    withBenchPhone({ sessions: 50, documents: 200 }, PHONE_SPEED_SWITCHES, measureModeration),
  ),
];

async function measureDirectory(phone: BenchPhone): Promise<Measurement[]> {
  const { app, event } = phone;
  await downloadAndLogIn(phone, SAMPLE_ATTENDEE);
  await app.restart(getEventPath(event, 'guide/attendees'));
  const list = app.page.getByTestId('contact-list-screen-list');
  await list.getByTestId('contact-list-screen-list-item').first().waitFor();
  await waitForSplashToDisappear(app);
  // Work left over from the restart would otherwise count as part of the flinging.
  await waitUntilIdle(app.page);
  // Scrolls at least once, then again for as long as a spinner is found. The measurement therefore
  // includes loading and rendering the further pages, not just moving through rows that are
  // already there.
  const flinging = await measureMainThread(app.page, async () => {
    // While the list ends with a spinner, its next page is still loading.
    do await scrollToEnd(app);
    while (await list.getByTestId('loading').count());
  });
  return [compareWithBudget('flinging through 5,000 attendees', flinging, FLINGING)];
}

/** Opens the page of a session in which 500 questions have been asked. */
async function openCrowdedQA(phone: BenchPhone, { moderates = false } = {}) {
  const { app, event, world } = phone;
  const sandbox = createSandboxClient(() => world.origin);
  const find = (type: string) => event.documents.find((document) => document.type === type);
  const [session, features] = [find('Session'), find('EventFeatures')];
  if (!session || !features) throw new Error('The generated event has no session or no features.');
  // Both documents are changed before the phone downloads the event, so it has the Q&A switched on
  // and the session included from its first visit. The copies keep the other fields, but
  // `mobileApp` is replaced as a whole.
  world.documents.save(event, { ...features, mobileApp: { sessionQa: true } });
  world.documents.save(event, { ...session, isIncluded: true });
  await sandbox.switchQA(session.id, 'open');
  await sandbox.simulateAudience(session.id, { questions: 500, votes: 0 });
  // Happens before the login below, so that the attendee is already a moderator when the session's
  // page opens.
  if (moderates) await sandbox.appointModerator(session.id, SAMPLE_ATTENDEE.email);

  await downloadAndLogIn(phone, SAMPLE_ATTENDEE);
  await app.restart(getEventPath(event, `schedule/sessions/${session.id}`));

  const { page } = app;
  await page.getByTestId(sessionTestIds.LIVE_QA_CARD).waitFor();
  await waitForSplashToDisappear(app);
  await waitUntilIdle(page);
  // Adds votes but no questions, so the list keeps its 500 rows. At the 20 votes a second named in
  // the results, 200 votes last 10 seconds.
  return { page, startVoting: () => sandbox.simulateAudience(session.id, { questions: 0, votes: 200 }) };
}

async function measureLiveQA(phone: BenchPhone): Promise<Measurement[]> {
  const { page, startVoting } = await openCrowdedQA(phone);
  const opening = await measureMainThread(page, async () => {
    await page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();
    await page.getByTestId('QAQuestionCard').first().waitFor();
  });

  // Voting starts before the form opens. Its 10 seconds outlast the pause of 0.5 seconds and the 8
  // seconds of typing, so votes arrive until the last key.
  await startVoting();
  await page.getByTestId(attendeeTestIds.ASK_BUTTON).click();
  // Keeps the opening of the form out of the typing time.
  await wait(500);
  const typing = await measureMainThread(page, () =>
    page.keyboard.type(QUESTION, { delay: TYPING_TIME_MS / QUESTION.length }),
  );
  // Closes the form without sending the question, so that the list can be scrolled and still has
  // 500 questions.
  await page.getByTestId('NewQuestion-Option-Cancel').click();

  // The first votes are nearly used up by now, so the flinging gets 200 of its own.
  await startVoting();
  const flinging = await measureMainThread(page, () => scrollToEnd(phone.app));

  return [
    compareWithBudget('first visit of 500 questions', opening, FIRST_VISIT),
    compareWithBudget('typing a question at 20 votes a second', typing, FLINGING),
    compareWithBudget('flinging through 500 questions at 20 votes a second', flinging, FLINGING),
  ];
}

async function measureModeration(phone: BenchPhone): Promise<Measurement[]> {
  const { page, startVoting } = await openCrowdedQA(phone, { moderates: true });
  const approvedTab = page.getByTestId(moderatorTestIds.APPROVED_TAB);
  const opening = await measureMainThread(page, async () => {
    await page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();
    await approvedTab.waitFor();
  });
  // Called only after the opening has been measured, so that the first visit still counts all its
  // frames.
  await skipNativeFrames(phone);
  const turning = await measureMainThread(page, () => approvedTab.click());

  await startVoting();
  const flinging = await measureMainThread(page, () => scrollToEnd(phone.app));

  return [
    compareWithBudget("a moderator's first visit of 500 questions", opening, FIRST_VISIT),
    compareWithBudget(
      'first visit of the 500 approved ones, without the frames that phones draw natively',
      turning,
      FIRST_VISIT,
    ),
    compareWithBudget('flinging through them at 20 votes a second', flinging, FLINGING),
  ];
}
