import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { type BrowserContext, chromium } from 'playwright-core';
import { APP_URL, EXPORTED_SANDBOX_HOST } from '../../e2e/support/addresses';
import { App } from '../../e2e/support/app';
import { PHONE } from '../../e2e/support/browser';
import { EXPORT_COMMAND, isExportedForSandbox } from '../../e2e/support/exportedApp';
import startAppServer from '../../e2e/support/globalSetup';
import stopAppServer from '../../e2e/support/globalTeardown';
import { createSandboxClient } from '../../e2e/support/sandboxClient';
import { publicChannel } from '../../sandbox/documents';
import { createFernlight } from '../../sandbox/events/fernlight';
import { type EventSize, generateEvent } from '../../sandbox/events/generateEvent';
import type { DemoEvent } from '../../sandbox/events/types';
import { startSandbox } from '../../sandbox/server';
import type { World } from '../../sandbox/world';
import { findChromium } from '../findChromium';
import { waitUntilIdle } from './mainThread';
import { type Measurement, timeOnce } from './measurement';

/** A simulated phone for benchmarks: the exported app in a new browser, and a sandbox with one event. */
export interface BenchPhone {
  app: App;
  event: DemoEvent;
  world: World;
}

export const DEFAULT_EVENT_SIZE: EventSize = { documents: 6100, sessions: 2000, speakers: 2000 };

/**
 * Wraps a measurement that needs the exported app. Without an export for the sandbox, the report says how to create
 * it.
 */
export const requireExport =
  (what: string, measure: () => Promise<Measurement[]>) => async (): Promise<Measurement[]> =>
    isExportedForSandbox()
      ? measure()
      : [{ what, measured: `not without an export for tests: ${EXPORT_COMMAND}` }];

export async function withBenchPhone<Result>(
  size: EventSize | 'demo',
  browserArguments: string[],
  measure: (phone: BenchPhone) => Promise<Result>,
): Promise<Result> {
  const sandbox = await startSandbox({
    events: (context) => [size === 'demo' ? createFernlight(context) : generateEvent(context, size)],
  });
  const { world } = sandbox;
  const [event] = world.events as [DemoEvent];
  await startAppServer();
  const folder = mkdtempSync(join(tmpdir(), 'bench-browser-'));
  const app = new App();
  app.phone = await openPhone(folder, new URL(sandbox.url).host, browserArguments);
  try {
    await app.phone.addInitScript({ path: join(__dirname, 'scrollList.js') });
    app.page = await app.phone.newPage();
    return await measure({ app, event, world });
  } finally {
    await app.phone.close();
    rmSync(folder, { recursive: true });
    await stopAppServer();
    await sandbox.stop();
  }
}

/**
 * Opens a browser that stores its files on disk. In a private window, as the whole-app tests use it, the measurements
 * take ten times as long.
 */
const openPhone = (folder: string, sandbox: string, args: string[]): Promise<BrowserContext> =>
  chromium.launchPersistentContext(folder, {
    executablePath: findChromium(),
    args: [
      `--host-resolver-rules=MAP ${EXPORTED_SANDBOX_HOST} ${sandbox}`,
      '--disable-background-networking',
      ...args,
    ],
    baseURL: APP_URL,
    viewport: PHONE,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  });

export const getEventPath = ({ environment, id }: DemoEvent, path: string): string =>
  `/${environment}/events/${id}/${path}`;

/**
 * Returns the time from the first request for the event's documents until the app follows their changes, in
 * milliseconds.
 */
export async function measureDownload({ app: { page }, event }: BenchPhone): Promise<number> {
  const channel = encodeURIComponent(publicChannel(event));
  const begins = page.waitForRequest((request) => request.url().includes(channel));
  const isLive = page.waitForEvent('websocket', (socket) => socket.url().includes('_changes'));
  await page.goto(getEventPath(event, 'guide'));
  await begins;
  return timeOnce(() => isLive);
}

export async function downloadAndLogIn(
  phone: BenchPhone,
  person: Parameters<App['askForCode']>[0],
): Promise<void> {
  const { app, world } = phone;
  await measureDownload(phone);
  await app.openTab('profile');
  await app.press('Log in');
  await app.askForCode(person);
  await app.enterCode(await createSandboxClient(() => world.origin).readLoginCode(person.email));
  await app.acceptTerms();
  await app.giveConsent();
  await waitUntilIdle(app.page);
}

/** Scrolls until the list has ended. */
export async function scrollToEnd({ page }: App): Promise<void> {
  const swipe = async (pause: number) => {
    await wait(pause);
    return page.evaluate<number>('scrollList(2000)');
  };
  // A list that stands still may be loading its next page, so a second attempt waits longer.
  while ((await swipe(100)) || (await swipe(1000)));
}
