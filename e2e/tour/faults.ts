import type { BrowserContext, Page } from 'playwright-core';
import english from '../../src/localization/catalogues/en-US.json';
import { findAccessibilityFaults } from '../support/accessibility';

/**
 * Matches spinners by their Lottie animation, since screens give them different test identifiers. A Lottie animation
 * with images isn't a spinner.
 */
const LOADING_SELECTOR =
  '[role=progressbar], svg:has([id^=__lottie]):not(:has(image)), [data-testid=event-splash]:not([aria-hidden=true])';

const KEY_PREFIXES = new Set(Object.keys(english).map((key) => key.split('-')[0]));

/**
 * Whether the word is the key of a text. Compares only the first part, so that keys which no catalogue has are found,
 * too.
 */
const isTextKey = (word: string): boolean =>
  word.endsWith('__resx') || KEY_PREFIXES.has(word.match(/^(\w+)-[A-Z]/)?.[1]);

/** Collects the errors that the app throws or logs. An error that a screen catches appears only in the log. */
export function collectErrors(phone: BrowserContext): string[] {
  const errors: string[] = [];
  phone.on('weberror', (thrown) => errors.push(`page error: ${thrown.error().message}`));
  phone.on('console', (message) => {
    // Chromium logs every response with an error status. Many of them are expected, since services also refuse
    // requests as intended.
    const isRefusal = message.text().startsWith('Failed to load resource');
    if (message.type() === 'error' && !isRefusal) errors.push(`logged error: ${message.text()}`);
  });
  return errors;
}

/** Lists the spinners on the screen, and the images that are still loading. */
export async function findLoadingElements(page: Page): Promise<string[]> {
  await page.evaluate(
    () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
  );
  return page.evaluate((selector) => {
    // A long list has a spinner at its end until the user scrolls there.
    const spinners = Array.from(document.querySelectorAll(selector)).filter(
      (spinner) => spinner.getBoundingClientRect().top < innerHeight,
    );
    // Images outside of the screen aren't loaded yet.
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

/** Lists what users couldn't read or use on a screen that has finished loading. */
export async function findFaults(page: Page): Promise<string[]> {
  return [...(await findTextKeys(page)), ...(await findAccessibilityFaults(page))];
}
