// Bundles only the gallery, the development page of the component library.
//
//   node scripts/gallery.mjs                                            serves the gallery and prints its URL
//   node scripts/gallery.mjs /tmp/shots component=buttons 'component=icons&theme=vigor'
//                                                                       takes screenshots of these pages instead
import { mkdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import sirv from 'sirv';
import { findChromium } from './findChromium.js';
import { environment, root, run } from './setup.mjs';

const WIDTHS = [390, 320];
const HEIGHT = 844;

// Another folder lets several developers use the gallery at the same time.
const folder = process.env.GALLERY_FOLDER ?? join(root, 'dist', 'gallery');

const page = `<!doctype html>
<html lang="en">
<link rel="icon" href="data:,">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Components</title>
<style>html, body, #root { height: 100%; margin: 0; display: flex; flex: 1 }</style>
<div id="root"></div>
<script src="/gallery.js"></script>`;

function bundle() {
  mkdirSync(folder, { recursive: true });
  const options = [
    ...['--platform', 'web', '--dev', 'false', '--minify', 'false'],
    ...['--entry-file', 'src/app/gallery/page.ts'],
    ...['--bundle-output', join(folder, 'gallery.js'), '--assets-dest', folder],
  ];
  // The page uses no service, but the build fails without the URL of one.
  const env = { ...environment, EXPO_PUBLIC_SANDBOX_URL: 'http://localhost' };
  run('npx', ['expo', 'export:embed', ...options], { env });
  writeFileSync(join(folder, 'index.html'), page);
}

async function takeScreenshots(url, target, queries) {
  mkdirSync(target, { recursive: true });
  const browser = await chromium.launch({ executablePath: findChromium() });
  for (const width of WIDTHS) {
    const phone = await browser.newContext({
      viewport: { width, height: HEIGHT },
      deviceScaleFactor: 2,
      isMobile: true,
      hasTouch: true,
    });
    for (const query of queries) {
      const tab = await phone.newPage();
      tab.on('pageerror', (error) => console.error(query, error.message));
      tab.on('console', (message) => {
        if (message.type() === 'error') console.error(query, message.text());
      });
      await tab.goto(`${url}?${query}`);
      const content = tab.getByTestId('gallery-page');
      // The page scrolls inside an element. A viewport as high as its content shows everything in one screenshot.
      const height = await content.evaluate((element) => element.scrollHeight);
      await tab.setViewportSize({ width, height: Math.max(height, HEIGHT) });
      await tab.waitForTimeout(500);
      const name = `${query.replace(/[^a-z\d]+/gi, '-')}-${width}.png`;
      await tab.screenshot({ path: join(target, name) });
      console.log(join(target, name));
      await tab.close();
    }
  }
  await browser.close();
}

const [target, ...queries] = process.argv.slice(2);
bundle();
const server = createServer(sirv(folder, { single: true, dev: true }));
server.listen(target ? 0 : 4180, 'localhost', async () => {
  const url = `http://localhost:${server.address().port}/`;
  if (!target) return console.log(`The components: ${url}`);
  await takeScreenshots(url, target, queries);
  server.close();
});
