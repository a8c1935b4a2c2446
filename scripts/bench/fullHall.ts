/*
 * Measures the main thread in crowded screens: a session's live Q&A with 500 questions, as an
 * attendee and as a moderator, and a directory of 5,000 attendees. Both Q&A measurements share the
 * preparation in toFullHall, which fills the hall, logs in and stops at the session's page, so
 * that the first tap on the Q&A card can be measured. Votes are started separately, right before
 * each step that has to cope with them. The steps build on each other: each one starts on the
 * screen that the previous one has left.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { controlSandbox } from '../../e2e/support/sandboxControl';
import { SAMPLE_ATTENDEE } from '../../sandbox/events/generateEvent';
import { attendeeTestIds } from '../../src/screens/liveQA/attendee/testIds';
import { moderatorTestIds } from '../../src/screens/liveQA/moderator/testIds';
import { sessionTestIds } from '../../src/screens/session/testIds';
import {
  addressOf,
  type BenchPhone,
  downloadAndLogIn,
  onBenchPhone,
  scrollToEnd,
  withExport,
} from './benchPhone';
import { AS_ON_PHONES, FIRST_VISIT, FLINGING, judge, skipNativeFrames, untilSplashHasGone } from './budgets';
import { measureMainThread, untilIdle } from './mainThread';
import type { Finding } from './measuring';

const QUESTION = 'Who pays for the planters, and who waters them in August?';

/** Longer than the list's tick, which draws the votes. */
const TYPING_TIME = 8000;

export const hallMeasurements = [
  withExport('a full hall', () => onBenchPhone({ sessions: 50, documents: 200 }, AS_ON_PHONES, measureHall)),
  withExport('a full directory', () =>
    onBenchPhone({ sessions: 50, documents: 200, attendees: 5000 }, AS_ON_PHONES, measureDirectory),
  ),
  withExport('moderating a full hall', () =>
    onBenchPhone({ sessions: 50, documents: 200 }, AS_ON_PHONES, measureModeration),
  ),
];

async function measureDirectory(phone: BenchPhone): Promise<Finding[]> {
  const { app, event } = phone;
  await downloadAndLogIn(phone, SAMPLE_ATTENDEE);
  await app.restart(addressOf(event, 'guide/attendees'));
  const list = app.page.getByTestId('contact-list-screen-list');
  await list.getByTestId('contact-list-screen-list-item').first().waitFor();
  // Waits until the start of the app is over, since its remaining work would otherwise count as
  // flinging.
  await untilSplashHasGone(app);
  await untilIdle(app.page);
  // Scrolls at least once, and again for as long as the end of the list shows a spinner, so the
  // loading of further pages is part of the measured time.
  const flinging = await measureMainThread(app.page, async () => {
    // A list that ends in the spinner of its next page has not ended.
    do await scrollToEnd(app);
    while (await list.getByTestId('loading').count());
  });
  return [judge('flinging through 5,000 attendees', flinging, FLINGING)];
}

/** Leads to the page of a session in which 500 questions have been asked. */
async function toFullHall(phone: BenchPhone, { moderates = false } = {}) {
  const { app, event, world } = phone;
  const sandbox = controlSandbox(() => world.origin);
  // Finds the first document of a type. The session found here is the one whose hall is filled and
  // whose page is opened.
  const find = (type: string) => event.documents.find((document) => document.type === type);
  const [session, features] = [find('Session'), find('EventFeatures')];
  if (!session || !features) throw new Error('The generated event has no hall.');
  // Both documents are changed before the phone downloads the event, so that its first download
  // already has the Q&A switched on and the session included.
  world.documents.save(event, { ...features, mobileApp: { sessionQa: true } });
  world.documents.save(event, { ...session, isIncluded: true });
  await sandbox.switchQA(session.id, 'open');
  // Asks the questions without votes, so that the opening is measured in a quiet hall.
  await sandbox.fillHall(session.id, { questions: 500, votes: 0 });
  // The moderator is the same attendee who logs in below, and is appointed before the login.
  if (moderates) await sandbox.appointModerator(session.id, SAMPLE_ATTENDEE.email);

  await downloadAndLogIn(phone, SAMPLE_ATTENDEE);
  await app.restart(addressOf(event, `schedule/sessions/${session.id}`));

  const { page } = app;
  await page.getByTestId(sessionTestIds.LIVE_QA_CARD).waitFor();
  await untilSplashHasGone(app);
  await untilIdle(page);
  // Adds 200 votes but no questions, so the hall stays at 500. At the 20 votes a second that the
  // report names, they last for ten seconds.
  return { page, startVoting: () => sandbox.fillHall(session.id, { questions: 0, votes: 200 }) };
}

async function measureHall(phone: BenchPhone): Promise<Finding[]> {
  const { page, startVoting } = await toFullHall(phone);
  // The action ends with the first question card, but the measurement goes on until the page is
  // idle, so it includes the drawing that follows.
  const opening = await measureMainThread(page, async () => {
    await page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();
    await page.getByTestId('QAQuestionCard').first().waitFor();
  });

  await startVoting();
  await page.getByTestId(attendeeTestIds.ASK_BUTTON).click();
  // The keys go to whatever has the focus, so the form gets half a second to open before the
  // typing starts.
  await wait(500);
  // Spreads the 57 characters over 8 seconds, about 140 ms for each, which is shorter than the ten
  // seconds of votes.
  const typing = await measureMainThread(page, () =>
    page.keyboard.type(QUESTION, { delay: TYPING_TIME / QUESTION.length }),
  );
  // Discards the question, so that the next step scrolls the list and not the form.
  await page.getByTestId('NewQuestion-Option-Cancel').click();

  // The first 200 votes may have run out during the typing, so flinging gets its own.
  await startVoting();
  const flinging = await measureMainThread(page, () => scrollToEnd(phone.app));

  return [
    judge('first visit of 500 questions', opening, FIRST_VISIT),
    judge('typing a question at 20 votes a second', typing, FLINGING),
    judge('flinging through 500 questions at 20 votes a second', flinging, FLINGING),
  ];
}

async function measureModeration(phone: BenchPhone): Promise<Finding[]> {
  const { page, startVoting } = await toFullHall(phone, { moderates: true });
  const approvedTab = page.getByTestId(moderatorTestIds.APPROVED_TAB);
  const opening = await measureMainThread(page, async () => {
    await page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();
    await approvedTab.waitFor();
  });
  // Comes after the opening has been measured, so that only the later steps go without these
  // frames.
  await skipNativeFrames(phone);
  // Needs no wait of its own for the approved questions, since measureMainThread waits until the
  // page is idle.
  const turning = await measureMainThread(page, () => approvedTab.click());

  await startVoting();
  const flinging = await measureMainThread(page, () => scrollToEnd(phone.app));

  return [
    judge("a moderator's first visit of 500 questions", opening, FIRST_VISIT),
    judge(
      'first visit of the 500 approved ones, without the frames that phones draw natively',
      turning,
      FIRST_VISIT,
    ),
    judge('flinging through them at 20 votes a second', flinging, FLINGING),
  ];
}
