import type { BrowserContext, Page } from 'playwright-core';
import english from '../../src/localization/catalogues/en-US.json';
import { findAccessibilityFaults } from '../support/accessibility';

/**
 * Spinners are known by their animation, since screens give them test identifiers of their own. An animation
 * of photos is no spinner.
 */
const LOADING_SELECTOR =
  '[role=progressbar], svg:has([id^=__lottie]):not(:has(image)), [data-testid=event-splash]:not([aria-hidden=true])';

const KEY_PREFIXES = new Set(Object.keys(english).map((key) => key.split('-')[0]));

/** By its first word, so that a key which no catalogue has is found too. */
const isTextKey = (word: string): boolean =>
  word.endsWith('__resx') || KEY_PREFIXES.has(word.match(/^(\w+)-[A-Z]/)?.[1]);

/** Gathers what the app throws or logs as an error, which is all that is left of one that a screen has caught. */
export function collectErrors(phone: BrowserContext): string[] {
  const errors: string[] = [];
  phone.on('weberror', (thrown) => errors.push(`page error: ${thrown.error().message}`));
  phone.on('console', (message) => {
    // The browser's own note on every refusal, of which services give many in good order.
    const isRefusal = message.text().startsWith('Failed to load resource');
    if (message.type() === 'error' && !isRefusal) errors.push(`logged error: ${message.text()}`);
  });
  return errors;
}

/** Spinners, and pictures that haven't come yet. */
export async function findLoadingElements(page: Page): Promise<string[]> {
  await page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
  );
  return page.evaluate((selector) => {
    // A long list has one at its end until people scroll there.
    const spinners = Array.from(document.querySelectorAll(selector)).filter(
      (spinner) => spinner.getBoundingClientRect().top < innerHeight,
    );
    // Those out of sight are not fetched yet.
    const pictures = Array.from(document.images).filter((image) => {
      const { top, right, bottom, left } = image.getBoundingClientRect();
      return !image.complete && bottom > 0 && right > 0 && top < innerHeight && left < innerWidth;
    });
    return spinners
      .concat(pictures)
      .filter((element) => element.checkVisibility())
      .map((element) => `still waiting: ${element.parentElement?.outerHTML.slice(0, 200)}`);
  }, LOADING_SELECTOR);
}

async function findTextKeys(page: Page): Promise<string[]> {
  const shownAndSpoken = await page.locator('body').ariaSnapshot();
  const words = new Set(shownAndSpoken.match(/[\w-]+/g));
  return [...words].filter(isTextKey).map((key) => `raw text key: ${key}`);
}

/** What people couldn't read or use on a screen that has stopped waiting. */
export async function findFaults(page: Page): Promise<string[]> {
  return [...(await findTextKeys(page)), ...(await findAccessibilityFaults(page))];
}
