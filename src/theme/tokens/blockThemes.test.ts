/*
 * Checks which text, border and pressable colors `buildThemes` derives for the blocks of a
 * palette, and how safe mode limits the choice. The cases start from `clean`, with a dark primary
 * block on white, and replace colors in it.
 */
import { buildThemes } from './blockThemes';

const white = '#FFFFFF';
const clean = { primary: '#273F69', secondary: '#041532', background: white, mood: white };

test('text on a dark block is light', () => {
  const { primary } = buildThemes(clean);
  expect(primary.block).toMatchObject({ base: '#273F69', isDark: true });
  expect(primary.font.color).toMatchObject({
    base: 'rgb(255, 255, 255)',
    soft: 'rgba(255, 255, 255, 0.6)',
    disabled: 'rgba(255, 255, 255, 0.4)',
  });
  expect(primary.experimentalBlocks.buttonVariant).toBe('neutral-white');
});

test('pressable elements on a near-white block have the secondary color', () => {
  const { mood, background } = buildThemes(clean);
  expect(mood.backgroundColor.click.base).toBe('#041532');
  expect(background.backgroundColor.click.base).toBe('#041532');
  expect(mood.experimentalBlocks.buttonVariant).toBe('neutral-black');
});

test('a light secondary color is used only with safe mode off, and never on the secondary block', () => {
  // The primary block is near white here, so its pressable elements would take the secondary color
  // if safe mode allowed it.
  const palette = { ...clean, primary: '#F4F4F4', secondary: '#FFDF3C' };
  expect(buildThemes(palette, true).primary.backgroundColor.click.base).not.toBe('#FFDF3C');
  expect(buildThemes(palette, false).primary.backgroundColor.click.base).toBe('#FFDF3C');
  // On its own block, the secondary color wouldn't stand out, so a shade from the interactive
  // scale is expected even with safe mode off.
  const nearWhite = buildThemes({ ...clean, secondary: '#FAFAFA' }, false).secondary;
  expect(nearWhite.backgroundColor.clickHard.hover).toBe(nearWhite.colors.interactive[45]);
});

test('text on a colored light block has the darkest shade of its color', () => {
  const { background } = buildThemes({ ...clean, background: '#8FD3D8' });
  expect(background.backgroundColor.neutral.base).toBe('transparent');
  expect(background.font.color.base).toBe('rgb(0, 0, 0)');
  // The disabled border has the block's black text color at reduced opacity, not a shade of red.
  expect(background.borderColor.danger.disabled).toBe('rgba(0, 0, 0, 0.4)');
});

test('themes are built once for each palette and mode', () => {
  // The copied palette is a different object, so themes must be found by color values. Leaving out
  // the mode means safe mode is on.
  expect(buildThemes({ ...clean }, true)).toBe(buildThemes(clean));
  expect(buildThemes(clean, false)).not.toBe(buildThemes(clean));
});
