/*
 * Stores PNG screenshots in a folder per look and feature, and joins those of one look into
 * numbered contact sheets. The look's name separates the folders, and its width decides how many
 * screenshots fit side by side. Clearing comes before taking, and drawing comes last, because the
 * sheets are made from the files found on disk.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import type { Look } from './looks';

const FOLDER = resolve('test-results/tour');

const SHEET_WIDTH = 2400;
const ROWS = 2;

const STYLE = `
  body { display: grid; gap: 16px; width: max-content; margin: 0;
    padding: 16px; background: #888; font: bold 20px sans-serif }
  figure { margin: 0; width: min-content }
  figcaption { height: 48px }`;

export function clearScreenshots(look: Look, feature: string): void {
  rmSync(join(FOLDER, look.name, feature), { recursive: true, force: true });
  mkdirSync(join(FOLDER, look.name, feature), { recursive: true });
}

export async function takeScreenshot(page: Page, look: Look, feature: string, name: string): Promise<void> {
  // Spaces become hyphens, so "my schedule" is saved as `my-schedule.png`. The caption on the
  // sheet shows the hyphens too.
  const path = join(FOLDER, look.name, feature, `${name.replaceAll(' ', '-')}.png`);
  await page.screenshot({ path, scale: 'css', animations: 'disabled' });
}

/** Combines the features' screenshots in one look into contact sheets, without duplicates. */
export async function drawContactSheets(browser: Browser, look: Look, features: string[]): Promise<void> {
  const folder = join(FOLDER, look.name);
  // Equal image data means an equal key, so a repeated screenshot only replaces the caption of the
  // first.
  const figures = new Map<string, string>();
  for (const feature of features) {
    for (const file of readdirSync(join(folder, feature))) {
      const picture = readFileSync(join(folder, feature, file), 'base64');
      const caption = `<figcaption>${feature}: ${basename(file, '.png')}</figcaption>`;
      figures.set(picture, `<figure>${caption}<img src="data:image/png;base64,${picture}"></figure>`);
    }
  }

  for (const file of readdirSync(folder)) if (file.endsWith('.png')) rmSync(join(folder, file));
  const page = await browser.newPage();
  // A look 400 wide gets 6 columns, so 12 screenshots a sheet. The width must not exceed 2400:
  // with 0 columns, the loop below would take nothing from `rest` and never end.
  const columns = Math.floor(SHEET_WIDTH / look.size.width);
  const style = `${STYLE} body { grid-template-columns: repeat(${columns}, auto) }`;
  const rest = [...figures.values()];
  for (let sheet = 1; rest.length > 0; sheet += 1) {
    await page.setContent(`<style>${style}</style>${rest.splice(0, columns * ROWS).join('')}`);
    await page.locator('body').screenshot({ path: join(folder, `sheet-${sheet}.png`) });
  }
}
