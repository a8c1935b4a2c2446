import { colord, extend } from 'colord';
import contrast from 'colord/plugins/a11y';
import type { Locator } from 'playwright-core';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { messageInput } from './support/steps';
import { changeTheme } from './tour/changeThemeAndLanguage';

extend([contrast]);

const app = setUpApp();

/** The color behind it. */
const readGround = (place: Locator): Promise<string> =>
  place.evaluate((element) => {
    let ground: Element = element;
    while (ground.parentElement && getComputedStyle(ground).backgroundColor === 'rgba(0, 0, 0, 0)') {
      ground = ground.parentElement;
    }
    return getComputedStyle(ground).backgroundColor;
  });

/** The tour measures texts only. */
async function measureIcon(place: Locator): Promise<number> {
  const icon = place.locator('path').first();
  const fill = await icon.evaluate((path) => getComputedStyle(path).fill);
  return colord(fill).contrast(await readGround(icon));
}

it('shows the icons of the active tab and of the time zone', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await changeTheme(app.page, 'dark');
  await app.openTab('schedule');
  expect(await measureIcon(app.page.getByTestId('schedule-tab'))).toBeGreaterThan(3);
  expect(await measureIcon(app.page.getByTestId('TimezoneHeader'))).toBeGreaterThan(3);
});

it('keeps the chat light on a phone in dark mode', async () => {
  await logInAs(app, nora);
  await app.page.emulateMedia({ colorScheme: 'dark' });
  await app.press('Messages');
  await app.press('Yara');
  expect(colord(await readGround(messageInput(app))).isLight()).toBe(true);
});
