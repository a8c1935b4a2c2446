/*
 * Checks the way from a seed color through swatches and stacks to finished shades, with the real
 * modules and only console.error replaced. The messages spy is shared by the whole file. Unless
 * the Jest setup clears mocks between tests, the last test therefore also fails when an earlier
 * one reports an error.
 */
import { createColorPalette, finalizeColorPalette } from './colorPalette';
import { createColorStack, finalizeColorStack } from './colorStack';
import { createColorSwatch, finalizeColorSwatch } from './colorSwatch';
import { pickShadesFromStack } from './shades';

const messages = jest.spyOn(console, 'error').mockImplementation(() => {});

test('the exact color is preferred to a fixed shade, and a fixed shade to a generated one', () => {
  // The seed #006AE1 is closest to step 45, so it beats the fixed shade there. 'no color' fails
  // the isColor check, which leaves step 100 with its generated shade.
  const fixed = { default: { 45: '#111111', 70: '#222222', 100: 'no color' } };
  const shades = finalizeColorStack(createColorStack('#006AE1', 'block', true, fixed)).default;
  expect(shades).toMatchObject({
    zero: 'rgb(255, 255, 255)',
    45: '#006AE1',
    70: '#222222',
    max: 'rgb(0, 0, 0)',
  });
  // The seed has no red, and mixing it with black adds none, so the first channel must stay 0.
  expect(shades[100]).toMatch(/^rgb\(0, \d+, \d+\)$/);
});

// The numbers are the indexes of the expected shades in the color stack.
test.each([
  ['#FFFFFF', [1, 2, 3]],
  ['#CFE4FC', [1, 3, 0]],
  ['#4494EF', [4, 3, 2]],
  ['#E65722', [4, 3, 2]],
  ['#006AE1', [7, 8, 9]],
  ['#273F69', [7, 9, 10]],
  ['#000000', [8, 9, 7]],
])('container, accent and hover shades are close to %s', (seed, [container, accent, hover]) => {
  const swatches = createColorStack(seed, 'block', true).default;
  const generated = (index = -1) => swatches[index]?.generatedColor;
  expect(pickShadesFromStack(swatches)).toMatchObject({
    base: seed,
    container: generated(container),
    accent: generated(accent),
    hover: generated(hover),
  });
});

test('a palette is completed with the standard color stacks', () => {
  const { default: light, dark } = finalizeColorPalette(
    createColorPalette(createColorStack('#E65722', 'brand', true)),
  );
  expect(Object.values(light.brand)).toContain('#E65722');
  // Generated shades have spaces after the commas, so this one is a given color passed on as
  // written.
  expect(light.neutral[150]).toBe('rgb(26,32,38)');
  expect(dark.accessoryTwo[10]).toBe(light.accessoryTwo[100]);
});

test('an unknown seed color or theme is reported', () => {
  expect(createColorSwatch('no color', 'default', 45)).toBeUndefined();
  // The cast gets the wrong capital past the type check to reach the fallback to the default
  // theme.
  const swatch = createColorSwatch('#006AE1', 'Dark' as 'dark', 'zero');
  expect(swatch && finalizeColorSwatch(swatch)).toEqual({ zero: 'rgb(255, 255, 255)' });
  expect(messages.mock.calls.flat()).toEqual([
    expect.stringContaining('"no color" is not a valid seedColor'),
    '[createColorSwatch] themeName "Dark" is not valid, "default" was used.',
  ]);
});
