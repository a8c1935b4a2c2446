import type { AxeResults } from 'axe-core';
import type { Page } from 'playwright-core';

const OPTIONS = {
  resultTypes: ['violations'],
  rules: {
    // Not needed, since Chromium lets users scroll every region with the keyboard.
    'scrollable-region-focusable': { enabled: false },
    // axe-core joins texts on separate lines into one word, which the accessibility label then lacks.
    'label-content-name-mismatch': { enabled: false },
  },
};

/** Lists the serious and critical accessibility violations of the page, without those of the excluded selectors. */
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
