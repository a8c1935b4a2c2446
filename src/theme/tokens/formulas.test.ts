/*
 * Checks that, for both themes, the two generations of token formulas turn one finalized palette
 * into equal `colors` but unequal `borderColor`, so `isOlder` may change borders only on purpose.
 */
import { createColorPalette, finalizeColorPalette } from './colorPalette';
import { darkFormula, defaultFormula, selvoDarkFormula, selvoDefaultTheme } from './formulas';

const palette = finalizeColorPalette(createColorPalette());

test.each([
  ['light', defaultFormula, selvoDefaultTheme],
  ['dark', darkFormula, selvoDarkFormula],
])('the older %s formula has the same colors, and other borders', (_, older, newer) => {
  expect(older(palette).colors).toEqual(newer(palette).colors);
  expect(older(palette).borderColor).not.toEqual(newer(palette).borderColor);
});
