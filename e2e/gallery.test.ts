/*
 * Checks the components in the app's gallery page, without an event or a login: their
 * accessibility in a light and a dark brand, the gaps between elements, and their use with the
 * keyboard. One browser serves the whole file, and `openGallery` gives each test a new page in it,
 * so the tests don't depend on each other. The query chooses the brand colour, the component
 * family or the length of the texts.
 */
import type { Browser, Locator, Page } from 'playwright-core';
import { findAccessibilityFaults } from './support/accessibility';
import { APP_URL } from './support/addresses';
import { ACTION_TIMEOUT_MS, launchBrowser, PHONE } from './support/browser';
import { retryUntilEmpty } from './support/retryUntilEmpty';

/** High enough for all examples of a component family, since elements outside of the screen aren't checked. */
const VIEWPORT = { ...PHONE, height: 8000 };

let browser: Browser;

beforeAll(async () => {
  browser = await launchBrowser();
});
afterAll(() => browser.close());

/**
 * The pages aren't closed one by one; they end with the browser in `afterAll`. The test id is
 * awaited because a loaded address doesn't mean that the app has drawn the gallery.
 */
async function openGallery(query: string): Promise<Page> {
  const page = await browser.newPage({ baseURL: APP_URL, viewport: VIEWPORT });
  page.setDefaultTimeout(ACTION_TIMEOUT_MS);
  await page.goto(`/gallery?${query}`);
  await page.getByTestId('gallery-page').waitFor();
  return page;
}

// `%23` is an encoded `#`. A plain one would start the fragment of the address, and the colour
// would be missing from the query.
test.each([
  ['light', 'primary=%23ffe000'],
  ['dark', 'primary=%23101820'],
])('every component is accessible in a %s brand', async (_, query) => {
  const page = await openGallery(query);
  const families = await page.getByRole('button').allTextContents();
  // Faults are collected by family and compared at the end, so one failure reports all families
  // and not just the first with a fault.
  const faults: Record<string, string[]> = {};
  for (const family of families) {
    await page.getByRole('button', { name: family, exact: true }).click();
    await page.getByTestId('gallery-title').first().waitFor();
    faults[family] = await retryUntilEmpty(() =>
      findAccessibilityFaults(page, ['[data-testid=gallery-title]']),
    );
    // The buttons of the families are on the overview, so the next round has to start from there.
    await page.getByRole('button', { name: 'All components' }).click();
  }
  expect(faults).toEqual(Object.fromEntries(families.map((family) => [family, []])));
});

/**
 * Returns the distance in pixels from the bottom of `upper` to the top of `lower`: 12 for a bottom
 * at 100 and a top at 112, and a negative number if they overlap.
 */
async function measureGap(upper: Locator, lower: Locator): Promise<number> {
  const bottom = await upper.evaluate((element) => element.getBoundingClientRect().bottom);
  return (await lower.evaluate((element) => element.getBoundingClientRect().top)) - bottom;
}

test('long radio options have a gap between them', async () => {
  const buttons = await openGallery('component=buttons&texts=long');
  // On a narrow screen the long texts are more likely to wrap, which is where a gap counts.
  await buttons.setViewportSize({ ...VIEWPORT, width: 320 });
  const options = buttons.getByRole('radio').getByText(/./);
  expect(await measureGap(options.nth(0), options.nth(1))).toBeGreaterThanOrEqual(8);
});

test('"Show more" stands apart from its text', async () => {
  const texts = await openGallery('component=longTexts');
  const text = texts.getByTestId('truncated-text-text').first();
  const toggle = texts.getByTestId('truncated-text-toggle-button').first();
  // A trial click waits until the button could be clicked but doesn't click it, so the text stays
  // truncated while the gap is measured.
  await toggle.click({ trial: true });
  expect(await measureGap(text, toggle)).toBeGreaterThanOrEqual(8);
});

describe('with only the keyboard', () => {
  const press = async (page: Page, ...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };

  test('a menu can be opened, used and closed', async () => {
    const page = await openGallery('component=menus');
    const title = page.getByText('Sort by');
    await title.waitFor();
    // The menu is already open when the page loads, so it is closed first to test opening it from
    // its button.
    await press(page, 'Escape', 'Escape');
    await title.waitFor({ state: 'detached' });

    await page.getByRole('button', { name: 'Save place' }).first().focus();
    await press(page, 'Enter');
    await title.waitFor();
    await press(page, 'Tab', 'Tab', 'Enter');
    await title.waitFor({ state: 'detached' });

    // Nothing is focused before this Enter, so it works only if closing the menu left the focus on
    // a useful element.
    await press(page, 'Enter');
    await page.getByRole('button', { name: 'Connections', pressed: true }).waitFor();
  });

  test('Escape closes the overlays one by one', async () => {
    const page = await openGallery('component=overlays');
    const dialog = page.getByRole('dialog');
    await dialog.waitFor();
    // Three Escapes must leave the dialog open, and the fourth must close it. A key press that
    // closed two overlays at once would fail the count.
    await press(page, 'Escape', 'Escape', 'Escape');
    expect(await dialog.count()).toBe(1);
    await press(page, 'Escape');
    await dialog.waitFor({ state: 'detached' });
  });

  test('a checkbox can be reached with Tab and checked with the space bar', async () => {
    const page = await openGallery('component=buttons');
    const box = page.getByRole('checkbox').first();
    await box.waitFor();
    const isReached = () => box.evaluate((element) => element === document.activeElement);
    // The limit of 30 stops keeps an unreachable checkbox from causing an endless loop; the check
    // after the space bar then fails instead.
    for (let stops = 0; stops < 30 && !(await isReached()); stops += 1) await press(page, 'Tab');
    await press(page, 'Space');
    expect(await box.isChecked()).toBe(true);
  });
});
