/*
 * Checks colors as the browser has computed them: icons need enough contrast in the dark theme,
 * and the chat keeps a light background in dark mode. An icon's fill is compared with the nearest
 * background behind it.
 */
import { colord, extend } from 'colord';
import contrast from 'colord/plugins/a11y';
import type { Locator } from 'playwright-core';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { messageInput } from './support/steps';
import { changeTheme } from './tour/changeThemeAndLanguage';

// Adds `contrast()` to colord, which `measureIcon` needs.
extend([contrast]);

const app = setUpApp();

/** Returns the color behind an element: the first background, from the inside out, that is not transparent. */
const readBackgroundColor = (locator: Locator): Promise<string> =>
  locator.evaluate((element) => {
    let background: Element = element;
    // Browsers report a transparent background as exactly this string. The root element has no
    // parent, so the loop ends there even if nothing has a color.
    while (background.parentElement && getComputedStyle(background).backgroundColor === 'rgba(0, 0, 0, 0)') {
      background = background.parentElement;
    }
    return getComputedStyle(background).backgroundColor;
  });

/** Returns an icon's contrast with its background. The tour measures only texts. */
async function measureIcon(locator: Locator): Promise<number> {
  const icon = locator.locator('path').first();
  const fill = await icon.evaluate((path) => getComputedStyle(path).fill);
  // The result is a ratio from 1, for equal colors, to 21, for black on white.
  return colord(fill).contrast(await readBackgroundColor(icon));
}

test('the icons of the active tab and the time zone are visible in a dark theme', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await changeTheme(app.page, 'dark');
  await app.openTab('schedule');
  expect(await measureIcon(app.page.getByTestId('schedule-tab'))).toBeGreaterThan(3);
  expect(await measureIcon(app.page.getByTestId('TimezoneHeader'))).toBeGreaterThan(3);
});

test('the chat stays light on a phone in dark mode', async () => {
  await logInAs(app, nora);
  // Sets the system's preference, as a phone in dark mode reports it.
  await app.page.emulateMedia({ colorScheme: 'dark' });
  await app.press('Messages');
  await app.press('Yara');
  expect(colord(await readBackgroundColor(messageInput(app))).isLight()).toBe(true);
});
