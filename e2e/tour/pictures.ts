/*
 * Keeps one folder of PNG pictures per feature and joins them into numbered contact sheets. A
 * feature's folder has to be cleared before its first picture, since the sheets take in whatever
 * files they find there. They are drawn from the files on disk, so that step comes after the last
 * picture.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';

const FOLDER = resolve('test-results/tour');

const COLUMNS = 6;
const ROWS = 2;

const STYLE = `
  body { display: grid; grid-template-columns: repeat(${COLUMNS}, auto); gap: 16px; width: max-content; margin: 0;
    padding: 16px; background: #888; font: bold 20px sans-serif }
  figure { margin: 0; width: min-content }
  figcaption { height: 48px }`;

export function clearPictures(feature: string): void {
  // With `force`, a folder that doesn't exist yet is no error.
  rmSync(join(FOLDER, feature), { recursive: true, force: true });
  mkdirSync(join(FOLDER, feature), { recursive: true });
}

export async function takePicture(page: Page, feature: string, name: string): Promise<void> {
  await page.screenshot({ path: join(FOLDER, feature, `${name}.png`), scale: 'css', animations: 'disabled' });
}

/** Lays the features' pictures side by side, a dozen to a sheet. Of those that are the same, one is enough. */
export async function drawContactSheets(browser: Browser, features: string[]): Promise<void> {
  // The key is the image data itself, so equal pictures share one entry. It keeps the place of the
  // first and the caption of the last.
  const figures = new Map<string, string>();
  for (const feature of features) {
    for (const file of readdirSync(join(FOLDER, feature))) {
      const picture = readFileSync(join(FOLDER, feature, file), 'base64');
      const caption = `<figcaption>${feature}: ${basename(file, '.png')}</figcaption>`;
      figures.set(picture, `<figure>${caption}<img src="data:image/png;base64,${picture}"></figure>`);
    }
  }

  // An earlier run may have drawn more sheets than this one will.
  for (const file of readdirSync(FOLDER)) if (file.endsWith('.png')) rmSync(join(FOLDER, file));
  const page = await browser.newPage();
  const rest = [...figures.values()];
  for (let sheet = 1; rest.length > 0; sheet += 1) {
    // `splice` also shortens `rest`, which ends the loop: 30 figures give sheets of 12, 12 and 6.
    await page.setContent(`<style>${STYLE}</style>${rest.splice(0, COLUMNS * ROWS).join('')}`);
    await page.locator('body').screenshot({ path: join(FOLDER, `sheet-${sheet}.png`) });
  }
}
