import { execFileSync } from 'node:child_process';
import { join } from 'node:path';
import { type Browser, type BrowserContext, chromium } from 'playwright-core';
import { APP_FOLDER, APP_URL, EXPORTED_SANDBOX_HOST } from './testServers';

export const PHONE_VIEWPORT = { width: 390, height: 844 };

/** On a busy machine a press can take longer than the browser's driver waits by itself. */
export const ACTION_TIMEOUT_MS = 90_000;

const NO_BACKGROUND_REQUESTS = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

const findChromium = () =>
  process.env.CHROMIUM_PATH ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();

/** What the app in it sends to the sandbox that its export names goes to the given one, if any. */
export function launchBrowser(sandbox?: string, switches: string[] = []): Promise<Browser> {
  const args = sandbox
    ? [
        ...NO_BACKGROUND_REQUESTS,
        `--host-resolver-rules=MAP ${EXPORTED_SANDBOX_HOST} ${new URL(sandbox).host}`,
      ]
    : NO_BACKGROUND_REQUESTS;
  return chromium.launch({ executablePath: findChromium(), args: [...args, ...switches] });
}

/** One phone: its storage lives as long as the context, and every page in it is a start of the app. */
export async function createPhoneContext(
  browser: Browser,
  viewport = PHONE_VIEWPORT,
): Promise<BrowserContext> {
  const phone = await browser.newContext({
    baseURL: APP_URL,
    viewport,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    // Without it, a page that was started offline doesn't reach the sandbox later.
    permissions: ['local-network-access'],
  });
  phone.setDefaultTimeout(ACTION_TIMEOUT_MS);
  return phone;
}

/** Without a network the app still starts, as phones have it installed. */
export async function setOffline(phone: BrowserContext, isOffline: boolean): Promise<void> {
  const files = `${APP_URL}/**`;
  if (isOffline) {
    await phone.route(files, (route) => {
      const { pathname } = new URL(route.request().url());
      return route.fulfill({ path: join(APP_FOLDER, pathname === '/' ? 'index.html' : pathname) });
    });
  } else {
    await phone.unroute(files);
  }
  await phone.setOffline(isOffline);
}
