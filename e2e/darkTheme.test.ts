import { colord, extend } from 'colord';
import contrast from 'colord/plugins/a11y';
import type { Locator } from 'playwright-core';
import { setUpApp } from './support/app';
import { TITLE } from './support/fernlight';
import { changeTheme } from './tour/looks';

extend([contrast]);

const app = setUpApp();

/** The tour measures texts only. */
async function measureIcon(place: Locator): Promise<number> {
  const [fill, background] = await place
    .locator('path')
    .first()
    .evaluate((icon) => {
      let ground: Element = icon;
      while (ground.parentElement && getComputedStyle(ground).backgroundColor === 'rgba(0, 0, 0, 0)') {
        ground = ground.parentElement;
      }
      return [getComputedStyle(icon).fill, getComputedStyle(ground).backgroundColor] as const;
    });
  return colord(fill).contrast(background);
}

it('shows the icons of the active tab and of the time zone', async () => {
  await app.openEvent(TITLE);
  await changeTheme(app.page, 'dark');
  await app.openTab('schedule');
  expect(await measureIcon(app.page.getByTestId('schedule-tab'))).toBeGreaterThan(3);
  expect(await measureIcon(app.page.getByTestId('TimezoneHeader'))).toBeGreaterThan(3);
});
