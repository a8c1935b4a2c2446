/*
 * Checks that pressing buttons on the sandbox's own page doesn't shift its layout. It needs
 * neither the app nor a phone, just a plain browser at the address that `sandbox.start` returns.
 */
import type { Browser } from 'playwright-core';
import { launchBrowser } from './support/browser';
import { sandbox } from './support/sandbox';

let browser: Browser;

beforeAll(async () => {
  browser = await launchBrowser();
});
afterAll(async () => {
  await browser.close();
  await sandbox.stop();
});

test('the buttons of the sandbox’s page stay in place when they make a service fail', async () => {
  const page = await browser.newPage();
  await page.goto(await sandbox.start());
  await page.getByText('People who can log in').first().click();
  const chat = page.getByRole('row', { name: /^chat/ });
  const cut = chat.getByRole('button', { name: 'Cut' });
  await cut.scrollIntoViewIfNeeded();
  // Measured only after scrolling, since the box is relative to the viewport: a later scroll would
  // change it even if the layout stayed the same.
  const position = await cut.boundingBox();

  for (const [button, state] of [
    ['Nonsense', '{"body":'],
    ['Cut', '{"cut":true}'],
  ] as const) {
    await chat.getByRole('button', { name: button }).click();
    await chat.getByText(state).waitFor();
    expect(await cut.boundingBox()).toEqual(position);
  }
});
