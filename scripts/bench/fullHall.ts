import { setTimeout as wait } from 'node:timers/promises';
import { controlSandbox } from '../../e2e/support/sandboxControl';
import { SAMPLE_ATTENDEE } from '../../sandbox/events/generateEvent';
import { attendeeTestIds } from '../../src/screens/liveQA/attendee/testIds';
import { sessionTestIds } from '../../src/screens/session/testIds';
import { addressOf, type BenchPhone, download, onBenchPhone, scrollToEnd, withExport } from './benchPhone';
import { AS_ON_PHONES, FIRST_VISIT, FLINGING, judge } from './budgets';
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
];

async function downloadAndLogIn(phone: BenchPhone): Promise<void> {
  const { app, world } = phone;
  await download(phone);
  await app.openTab('profile');
  await app.press('Log in');
  await app.askForCode(SAMPLE_ATTENDEE);
  await app.enterCode(await controlSandbox(() => world.origin).readLoginCode());
  await untilIdle(app.page);
}

async function measureDirectory(phone: BenchPhone): Promise<Finding[]> {
  const { app, event } = phone;
  await downloadAndLogIn(phone);
  await app.restart(addressOf(event, 'guide/attendees'));
  const list = app.page.getByTestId('contact-list-screen-list');
  await list.getByTestId('contact-list-screen-list-item').first().waitFor();
  await app.page.locator('[data-testid=event-splash][aria-hidden=true]').waitFor({ state: 'attached' });
  await untilIdle(app.page);
  const flinging = await measureMainThread(app.page, async () => {
    // A list that ends in the spinner of its next page has not ended.
    do await scrollToEnd(app);
    while (await list.getByTestId('loading').count());
  });
  return [judge('flinging through 5,000 attendees', flinging, FLINGING)];
}

async function measureHall(phone: BenchPhone): Promise<Finding[]> {
  const { app, event, world } = phone;
  const sandbox = controlSandbox(() => world.origin);
  const find = (type: string) => event.documents.find((document) => document.type === type);
  const [session, features] = [find('Session'), find('EventFeatures')];
  if (!session || !features) throw new Error('The generated event has no hall.');
  world.documents.save(event, { ...features, mobileApp: { sessionQa: true } });
  world.documents.save(event, { ...session, isIncluded: true });
  await sandbox.switchQA(session.id, 'open');
  await sandbox.fillHall(session.id, { questions: 500, votes: 0 });

  await downloadAndLogIn(phone);
  await app.restart(addressOf(event, `schedule/sessions/${session.id}`));

  const { page } = app;
  await page.getByTestId(sessionTestIds.LIVE_QA_CARD).waitFor();
  await untilIdle(page);
  const opening = await measureMainThread(page, async () => {
    await page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();
    await page.getByTestId('QAQuestionCard').first().waitFor();
  });

  await sandbox.fillHall(session.id, { questions: 0, votes: 200 });
  await page.getByTestId(attendeeTestIds.ASK_BUTTON).click();
  await wait(500);
  const typing = await measureMainThread(page, () =>
    page.keyboard.type(QUESTION, { delay: TYPING_TIME / QUESTION.length }),
  );
  await page.getByTestId('NewQuestion-Option-Cancel').click();

  await sandbox.fillHall(session.id, { questions: 0, votes: 200 });
  const flinging = await measureMainThread(page, () => scrollToEnd(app));

  return [
    judge('first visit of 500 questions', opening, FIRST_VISIT),
    judge('typing a question at 20 votes a second', typing, FLINGING),
    judge('flinging through 500 questions at 20 votes a second', flinging, FLINGING),
  ];
}
