import { colord } from 'colord';
import { createAccessoryPaletteFromSeed } from './accessoryPalette';

const messages = jest.spyOn(console, 'error').mockImplementation(() => {});

test.each([
  ['#006ae1', [212, 32, 167, 339, 294]],
  ['#FFCC00', [48, 194, 8, 107, 331]],
  ['#8457D9', [261, 122, 333, 199, 14]],
])('walks from %s through the hues %j', (seed, hues) => {
  const stacks = createAccessoryPaletteFromSeed(seed)?.colorStacks ?? [];
  expect(stacks).toHaveLength(hues.length);
  for (const [index, stack] of stacks.entries()) {
    const [, , , , , , swatch] = stack.default;
    // Mixed with black or white, a shade may be a degree off.
    expect(Math.abs(colord(swatch?.generatedColor ?? '').hue() - Number(hues[index]))).toBeLessThanOrEqual(1);
  }
});

test('has no answer to a grey seed, and says so', () => {
  expect(createAccessoryPaletteFromSeed('#777777')).toBeNull();
  expect(messages).toHaveBeenCalledWith(expect.stringContaining('#777777'));
  expect(createAccessoryPaletteFromSeed('no color')).toBeUndefined();
});
