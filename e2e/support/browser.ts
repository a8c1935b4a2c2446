import { join } from 'node:path';
import { type Browser, type BrowserContext, chromium } from 'playwright-core';
import { findChromium } from '../../scripts/findChromium';
import { APP_FOLDER, APP_URL, EXPORTED_SANDBOX_HOST } from './addresses';

export const PHONE = { width: 390, height: 844 };

/** Longer than Playwright's default timeout, since a press can take long on a busy machine. */
export const ACTION_TIMEOUT_MS = 90_000;

const NO_BACKGROUND_REQUESTS = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

/**
 * Launches Chromium. Requests to the sandbox that the app was exported for are redirected to the given sandbox, if
 * any.
 */
export function launchBrowser(sandbox?: string, switches: string[] = []): Promise<Browser> {
  const args = sandbox
    ? [
        ...NO_BACKGROUND_REQUESTS,
        `--host-resolver-rules=MAP ${EXPORTED_SANDBOX_HOST} ${new URL(sandbox).host}`,
      ]
    : NO_BACKGROUND_REQUESTS;
  return chromium.launch({ executablePath: findChromium(), args: [...args, ...switches] });
}

/**
 * Creates a browser context that simulates a phone. It keeps the storage of the app, and each of its pages is a start
 * of the app.
 */
export async function newPhone(browser: Browser, viewport = PHONE): Promise<BrowserContext> {
  const phone = await browser.newContext({
    baseURL: APP_URL,
    viewport,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    // Without this permission, a page that was opened offline can't reach the sandbox later.
    permissions: ['local-network-access'],
  });
  phone.setDefaultTimeout(ACTION_TIMEOUT_MS);
  return phone;
}

/** Switches the network off or on. The app's own files still load offline, like those of an app that is installed. */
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
