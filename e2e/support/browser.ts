import { execFileSync } from 'node:child_process';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { APP_URL } from './addresses';

export const PHONE = { width: 390, height: 844 };

const QUIET = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

const findChromium = () =>
  process.env.CHROMIUM_PATH ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();

export function launchBrowser(): Promise<Browser> {
  return chromium.launch({ executablePath: findChromium(), args: QUIET });
}

/** One phone: its storage lives as long as the context, and every page in it is a start of the app. */
export function newPhone(browser: Browser, viewport = PHONE): Promise<BrowserContext> {
  return browser.newContext({ viewport, deviceScaleFactor: 2, isMobile: true, hasTouch: true });
}

export async function startApp(phone: BrowserContext, path = '/'): Promise<Page> {
  const page = await phone.newPage();
  await page.goto(`${APP_URL}${path}`);
  return page;
}
