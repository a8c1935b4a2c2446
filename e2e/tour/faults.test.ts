/*
 * Checks the tour's own fault finders against small pages with known faults, and against harmless
 * look-alikes that must yield nothing. The tests share one browser, but each opens a phone of its
 * own, so that errors collected in one don't reach another.
 */
import type { Browser } from 'playwright-core';
import { launchBrowser, newPhone } from '../support/browser';
import { collectErrors, findFaults, findLoadingElements } from './faults';
import { findTruncatedTexts } from './truncatedTexts';

let browser: Browser;
beforeAll(async () => {
  browser = await launchBrowser();
});
afterAll(() => browser.close());

// In the first case, "Adeyemi-Quill" has the form of a text key, but no catalogue key starts with
// "Adeyemi"; "Check-in" lacks the capital after the hyphen, and the animation isn't visible.
test.each([
  [
    '<p>Cass Adeyemi-Quill, at the Check-in</p><svg hidden style="display: none"><g id="__lottie_1" /></svg>',
    [],
  ],
  ['<script>throw new Error("Oh")</script>', ['page error']],
  ['<script>console.error("Oh")</script>', ['logged error']],
  ['<p>See Schedule-NoSuchKey.</p>', ['raw text key']],
  ['<button aria-label="Universal-Close">x</button>', ['raw text key']],
  ['<p style="color: #ddd">Faint</p>', ['color-contrast']],
])('the tour finds the faults of %s', async (content, kinds) => {
  const phone = await newPhone(browser);
  const errors = collectErrors(phone);
  const page = await phone.newPage();
  await page.setContent(content);
  // `errors` is spread last, after both searches, so it includes what the page logged meanwhile.
  const faults = [...(await findLoadingElements(page)), ...(await findFaults(page)), ...errors];
  expect(faults.map((fault) => fault.split(':')[0])).toEqual(kinds);
});

const ONE_LINE = 'white-space: nowrap; overflow: hidden; text-overflow: ellipsis';

// In a monospace font, 3ch holds three characters: "Log out" is cut on one line, but wraps into
// "Log" and "out" with `pre-wrap`.
test.each([
  [`<p style="width: 3ch; ${ONE_LINE}">Log out</p>`, ['cut off: Log out']],
  [`<p style="width: 3ch; ${ONE_LINE}">What a planner wrote</p>`, []],
  ['<p style="width: 3ch; white-space: pre-wrap; overflow: hidden">Log out</p>', []],
  ['<p style="width: 3ch; overflow-wrap: anywhere">Settings</p>', ['broken word: Settings']],
])('the tour finds the cut-off and broken texts of %s', async (content, faults) => {
  const page = await (await newPhone(browser)).newPage();
  await page.setContent(`<body style="font-family: monospace">${content}`);
  expect(await findTruncatedTexts(page, 'en-US')).toEqual(faults);
});

test("the tour recognises the app's spinners", async () => {
  const page = await (await newPhone(browser)).newPage();
  await page.goto('/gallery?component=spinners');
  await page.getByTestId('gallery-page').waitFor();
  // Each entry quotes the first 200 characters of the spinner's parent, so the test id must appear
  // there.
  expect(await findLoadingElements(page)).toContainEqual(expect.stringContaining('data-testid="loading"'));
});
