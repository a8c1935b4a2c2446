/*
 * Measures the app in a browser on one simulated phone: the download of an event, the filling of
 * the guide after a restart, and the time until a changed document is on the screen. The three run
 * in this order and share the phone, since the later ones restart an app that has already
 * downloaded the event.
 */
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { App } from '../../e2e/support/app';
import type { DemoEvent, SeedDocument } from '../../sandbox/events/types';
import type { World } from '../../sandbox/world';
import { guideTestIds } from '../../src/components/eventGuide/testIds';
import {
  type BenchPhone,
  DEFAULT_EVENT_SIZE,
  getEventPath,
  measureDownload,
  requireExport,
  withBenchPhone,
} from './benchPhone';
import { compareWithLimit, type Measurement, median, timeOnce } from './measurement';

export const browserMeasurements = [
  requireExport('the app in the browser', () => withBenchPhone(DEFAULT_EVENT_SIZE, [], measureBrowser)),
];

async function measureBrowser(phone: BenchPhone): Promise<Measurement[]> {
  const { app, event, world } = phone;
  // An init script runs only in documents loaded later, so it has to be added before the download
  // opens the app.
  await app.phone.addInitScript({ path: join(__dirname, 'recordAppearances.js') });
  return [
    compareWithLimit('download and index 5,000 documents in the browser', await measureDownload(phone), 5000),
    compareWithLimit('time from the guide’s tab to its content', await fillGuide(app, event), 300),
    compareWithLimit(
      'a document changed at the platform on the screen',
      await showChange(app, event, world),
      100,
    ),
  ];
}

async function fillGuide(app: App, event: DemoEvent): Promise<number> {
  // Lets the app finish its work after the download, which would slow down the next start.
  await wait(5000);
  await app.restart(getEventPath(event, 'guide'));
  await app.page.getByTestId(guideTestIds.SCREEN).waitFor();
  const appearances = await app.page.evaluate<Record<string, number>>('appearances');
  // Counts from the appearance of the home tab, so the start of the app itself is left out: 900
  // and 700 give 200 ms.
  return (appearances[guideTestIds.SCREEN] ?? 0) - (appearances['home-tab'] ?? 0);
}

/** Resolves in the frame in which a heading appears. A locator's `waitFor` checks too rarely, up to 100 ms apart. */
const waitForHeading = ({ page }: App, name: string) =>
  page.waitForFunction(
    (text) =>
      [...document.querySelectorAll('[role=heading], h1')].some((element) => element.textContent === text),
    name,
    { polling: 'raf' },
  );

async function showChange(app: App, event: DemoEvent, { documents }: World): Promise<number> {
  const session = event.documents.find(({ type }) => type === 'Session') as SeedDocument;
  await app.restart(getEventPath(event, `schedule/sessions/${session.id}`));
  await app.heading(String(session.name)).click();
  await wait(1000);
  const times: number[] = [];
  for (let change = 0; change < 20; change += 1) {
    // The names run from Change A to Change T. Each differs from the one on the screen, so an old
    // heading can't end the wait.
    const name = `Change ${String.fromCharCode(65 + change)}`;
    documents.save(event, { ...session, name });
    // The next change is saved only once this one is visible, so the 20 times don't overlap.
    times.push(await timeOnce(() => waitForHeading(app, name)));
  }
  return median(times);
}
