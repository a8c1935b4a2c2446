import type { AxeResults } from 'axe-core';
import type { Browser, Page } from 'playwright-core';
import { APP_URL } from './support/addresses';
import { launchBrowser, PHONE } from './support/browser';

/** High enough for all examples of a family: what is scrolled away isn't checked. */
const VIEWPORT = { ...PHONE, height: 8000 };

const SUBJECT = { exclude: ['[data-testid=gallery-title]'] };
const OPTIONS = {
  resultTypes: ['violations'],
  rules: {
    // Chromium lets the keyboard scroll every region.
    'scrollable-region-focusable': { enabled: false },
    // Reads texts that stand under each other as one word, which no spoken label then contains.
    'label-content-name-mismatch': { enabled: false },
  },
};

let browser: Browser;

beforeAll(async () => {
  browser = await launchBrowser();
});
afterAll(() => browser.close());

async function openGallery(query: string): Promise<Page> {
  const page = await browser.newPage({ baseURL: APP_URL, viewport: VIEWPORT });
  await page.goto(`/gallery?${query}`);
  await page.getByTestId('gallery-page').waitFor();
  return page;
}

async function findFaults(page: Page): Promise<string[]> {
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run(${JSON.stringify(SUBJECT)}, ${JSON.stringify(OPTIONS)})`,
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

async function findLastingFaults(page: Page): Promise<string[]> {
  if ((await findFaults(page)).length === 0) return [];
  // What still fades in doesn't read yet.
  await page.waitForTimeout(1000);
  return findFaults(page);
}

test.each([
  ['light', 'primary=%23ffe000'],
  ['dark', 'primary=%23101820'],
])('every component can be read and operated in a %s brand', async (_, look) => {
  const page = await openGallery(look);
  await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
  const families = await page.getByRole('button').allTextContents();
  const faults: Record<string, string[]> = {};
  for (const family of families) {
    await page.getByRole('button', { name: family, exact: true }).click();
    await page.getByTestId('gallery-title').first().waitFor();
    faults[family] = await findLastingFaults(page);
    await page.getByRole('button', { name: 'All components' }).click();
  }
  expect(faults).toEqual(Object.fromEntries(families.map((family) => [family, []])));
});

describe('with the keyboard alone', () => {
  const press = async (page: Page, ...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };

  test('a menu opens, takes a choice and closes', async () => {
    const page = await openGallery('component=menus');
    const title = page.getByText('Sort by');
    await title.waitFor();
    await press(page, 'Escape', 'Escape');
    await title.waitFor({ state: 'detached' });

    await page.getByRole('button', { name: 'Save place' }).first().focus();
    await press(page, 'Enter');
    await title.waitFor();
    await press(page, 'Tab', 'Tab', 'Enter');
    await title.waitFor({ state: 'detached' });

    await press(page, 'Enter');
    await page.getByRole('button', { name: 'Connections', pressed: true }).waitFor();
  });

  test('Escape closes one overlay after the other', async () => {
    const page = await openGallery('component=overlays');
    const dialog = page.getByRole('dialog');
    await dialog.waitFor();
    await press(page, 'Escape', 'Escape', 'Escape');
    expect(await dialog.count()).toBe(1);
    await press(page, 'Escape');
    await dialog.waitFor({ state: 'detached' });
  });

  test('Tab passes from button to button, and the space bar checks a box', async () => {
    const page = await openGallery('component=buttons');
    const box = page.getByRole('checkbox').first();
    await box.waitFor();
    const isReached = () => box.evaluate((element) => element === document.activeElement);
    for (let stops = 0; stops < 30 && !(await isReached()); stops += 1) await press(page, 'Tab');
    await press(page, 'Space');
    expect(await box.isChecked()).toBe(true);
  });
});
