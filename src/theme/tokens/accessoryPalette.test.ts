/*
 * Checks that a seed color leads to five stacks with known hues, and that grey and invalid seeds
 * are refused in different ways.
 */
import { colord } from 'colord';
import { createAccessoryPaletteFromSeed } from './accessoryPalette';

const messages = jest.spyOn(console, 'error').mockImplementation(() => {});

// The first seed has the hue 212, at position 20/22 in blue. Orange follows with 6 + 20/22 × 30 −
// 1, rounded to 32.
test.each([
  ['#006ae1', [212, 32, 167, 339, 294]],
  ['#FFCC00', [48, 194, 8, 107, 331]],
  ['#8457D9', [261, 122, 333, 199, 14]],
])('the seed color %s leads to the hues %j', (seed, hues) => {
  const stacks = createAccessoryPaletteFromSeed(seed)?.colorStacks ?? [];
  expect(stacks).toHaveLength(hues.length);
  for (const [index, stack] of stacks.entries()) {
    // Skips six swatches to take the one at index 6.
    const [, , , , , , swatch] = stack.default;
    // Mixing with black or white can change the hue by one degree.
    expect(Math.abs(colord(swatch?.generatedColor ?? '').hue() - Number(hues[index]))).toBeLessThanOrEqual(1);
  }
});

test('a grey seed color returns null and logs an error', () => {
  expect(createAccessoryPaletteFromSeed('#777777')).toBeNull();
  expect(messages).toHaveBeenCalledWith(expect.stringContaining('#777777'));
  expect(createAccessoryPaletteFromSeed('no color')).toBeUndefined();
});
