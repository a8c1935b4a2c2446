import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { type BrowserContext, chromium } from 'playwright-core';
import { APP_FOLDER, APP_URL, EXPORTED_SANDBOX } from '../../e2e/support/addresses';
import { App } from '../../e2e/support/app';
import { PHONE } from '../../e2e/support/browser';
import startAppServer from '../../e2e/support/globalSetup';
import stopAppServer from '../../e2e/support/globalTeardown';
import { publicChannel } from '../../sandbox/documents';
import { generateEvent } from '../../sandbox/events/generateEvent';
import type { DemoEvent, SeedDocument } from '../../sandbox/events/types';
import { startSandbox } from '../../sandbox/server';
import type { World } from '../../sandbox/world';
import { sessionListTestIds } from '../../src/shared/sessions/testIds';
import { findChromium } from '../setup.mjs';
import { below, type Finding, median, timeOnce } from './measuring';

/** The exported app, where there is one. */
export const browserMeasurements = existsSync(join(APP_FOLDER, 'index.html')) ? [measureBrowser] : [];

/** An export for release knows no sandbox. */
function carriesSandbox(): boolean {
  const folder = join(APP_FOLDER, '_expo/static/js/web');
  return readdirSync(folder).some((file) => readFileSync(join(folder, file)).includes(EXPORTED_SANDBOX));
}

async function measureBrowser(): Promise<Finding[]> {
  if (!carriesSandbox()) {
    const way = `EXPO_PUBLIC_SANDBOX_URL=http://${EXPORTED_SANDBOX} npm run export`;
    return [{ what: 'the app in the browser', measured: `not without an export for tests: ${way}` }];
  }
  const sandbox = await startSandbox({
    events: (context) => [generateEvent(context, { documents: 5000, sessions: 2000 })],
  });
  const { world } = sandbox;
  const [event] = world.events as [DemoEvent];
  await startAppServer();
  const folder = mkdtempSync(join(tmpdir(), 'bench-browser-'));
  const app = new App();
  app.phone = await openPhone(folder, new URL(sandbox.url).host);
  try {
    await app.phone.addInitScript({ path: join(__dirname, 'observePage.js') });
    app.page = await app.phone.newPage();
    return [
      below('download and index 5,000 documents in the browser', await download(app, event), 5000),
      below('the guide filled, from when its tab stands', await fillGuide(app, event), 300),
      await pageThrough(app, event),
      below('a document changed at the platform on the screen', await showChange(app, event, world), 100),
    ];
  } finally {
    await app.phone.close();
    rmSync(folder, { recursive: true });
    await stopAppServer();
    await sandbox.stop();
  }
}

/** Unlike those of the whole-app tests it has its files on the disk: a private window takes ten times as long. */
const openPhone = (folder: string, sandbox: string): Promise<BrowserContext> =>
  chromium.launchPersistentContext(folder, {
    executablePath: findChromium(),
    args: [`--host-resolver-rules=MAP ${EXPORTED_SANDBOX} ${sandbox}`, '--disable-background-networking'],
    baseURL: APP_URL,
    viewport: PHONE,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  });

const addressOf = ({ environment, id }: DemoEvent, path: string): string =>
  `/${environment}/events/${id}/${path}`;

/** From the first request for the whole event until the phone follows the platform. */
async function download({ page }: App, event: DemoEvent): Promise<number> {
  const channel = encodeURIComponent(publicChannel(event));
  const begins = page.waitForRequest((request) => request.url().includes(channel));
  const isLive = page.waitForEvent('websocket', (socket) => socket.url().includes('_changes'));
  await page.goto(addressOf(event, 'guide'));
  await begins;
  return timeOnce(() => isLive);
}

async function fillGuide(app: App, event: DemoEvent): Promise<number> {
  await app.restart(addressOf(event, 'guide'));
  await app.sessionRow().first().waitFor();
  const appearances = await app.page.evaluate<Record<string, number>>('appearances');
  return (appearances[sessionListTestIds.SESSION_CONTAINER] ?? 0) - (appearances['home-tab'] ?? 0);
}

/** Swipes on until the list has ended. */
async function pageThrough(app: App, event: DemoEvent): Promise<Finding> {
  await app.restart(addressOf(event, 'guide'));
  await app.openTab('schedule');
  await app.sessionRow().first().waitFor();
  await wait(1000);
  await app.page.evaluate('longTasks.length = 0');
  const swipe = async (pause: number) => {
    await wait(pause);
    return app.page.evaluate<number>('scrollList(2000)');
  };
  // The next page may be on its way when the list stands still.
  while ((await swipe(100)) || (await swipe(1000)));
  const longest = Math.max(0, ...(await app.page.evaluate<number[]>('longTasks')));
  const finding = below('longest block while people page through 2,000 sessions', longest, 50);
  // Browsers tell only of those that are longer.
  return longest ? finding : { ...finding, measured: 'at most 50 ms' };
}

async function showChange(app: App, event: DemoEvent, { documents }: World): Promise<number> {
  const session = event.documents.find(({ type }) => type === 'Session') as SeedDocument;
  await app.restart(addressOf(event, `schedule/sessions/${session.id}`));
  await app.heading(String(session.name)).click();
  await wait(1000);
  const times: number[] = [];
  for (let change = 0; change < 20; change += 1) {
    const name = `Change ${String.fromCharCode(65 + change)}`;
    documents.save(event, { ...session, name });
    times.push(await timeOnce(() => app.heading(name).waitFor()));
  }
  return median(times);
}
