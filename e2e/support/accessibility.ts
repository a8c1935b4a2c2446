import type { AxeResults } from 'axe-core';
import type { Page } from 'playwright-core';

const OPTIONS = {
  resultTypes: ['violations'],
  rules: {
    // Chromium lets the keyboard scroll every region.
    'scrollable-region-focusable': { enabled: false },
    // Reads texts that stand under each other as one word, which no spoken label then contains.
    'label-content-name-mismatch': { enabled: false },
  },
};

/** What keeps somebody from reading or operating the page, apart from the elements that the selectors name. */
export async function findAccessibilityFaults(page: Page, exclude: string[] = []): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in globalThis))) {
    await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
  }
  const { violations } = await page.evaluate<AxeResults>(
    `axe.run(${JSON.stringify({ include: ['body'], exclude })}, ${JSON.stringify(OPTIONS)})`,
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html, any }) => `${id}: ${any[0]?.message ?? ''} ${html}`));
}
