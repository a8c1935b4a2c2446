/*
 * Pins down the color helpers at their limits: where a grey starts to count as light, how opacity
 * is rounded and capped, and which channels are clamped. It covers two functions named
 * `getTextColor`, one in `colors` and one in `tokens/textColors`, which can disagree about the
 * same background.
 */
import { getDefaultTheme } from './builtInThemes';
import {
  adjustHexLightness,
  applyColorManipulations,
  applyRelativeColorManipulations,
  getTextColor,
  isCloseToWhite,
  isColorLight,
  rgbaToHex,
} from './colors';
import { hexToArray } from './tokens/conversions';
import * as textColors from './tokens/textColors';

const theme = getDefaultTheme('clean');

test('text colors depend on contrast on screens, and on brightness on cards', () => {
  const grey = (channel: number) => rgbaToHex({ r: channel, g: channel, b: channel });
  // The two rules switch at different greys, 118 and 126, so they can't replace each other.
  expect([117, 118].map((channel) => isColorLight(grey(channel)))).toEqual([false, true]);
  expect([125, 126].map((channel) => textColors.isLight(grey(channel)))).toEqual([false, true]);
  expect(getTextColor(theme, '#FF0000')).toBe('#1A2026');
  expect(textColors.getTextColor(theme, '#FF0000')).toBe('#FFFFFF');
});

test.each([
  ['#000000', 50, false, '#FFFFFF80'],
  ['#FFFFFF', undefined, true, '#AD5900'],
  ['', undefined, false, '#FFFFFF'],
])('text on "%s" at %s percent, error %s, is %s', (background, opacity, isError, expected) => {
  expect(getTextColor(theme, background, opacity, isError)).toBe(expected);
});

// Opacity multiplies an existing alpha: `99` is 153 / 255 = 0.6, times 0.5 is 0.3, which gives
// `4d`. Zero leaves the color as it is instead of hiding it, and 400 is capped at `ff`.
test.each([
  ['#1A2026', { opacity: 75 }, '#1A2026bf'],
  ['#1A2026', { opacity: '6' }, '#1A20260f'],
  ['#1A2026', { opacity: 0 }, '#1A2026'],
  ['#1A2026', { opacity: 400 }, '#1A2026ff'],
  ['#FFFFFF99', { opacity: 50 }, '#ffffff4d'],
  ['rgb(26, 32, 38)', { opacity: 50 }, '#1a202680'],
  ['white', { opacity: 50 }, '#ffffff80'],
  ['#FF0000', { opacity: 50, saturate: -100 }, '#80808080'],
])('%s with %j is %s', (color, manipulations, expected) => {
  expect(applyColorManipulations(color, manipulations)).toBe(expected);
});

test('lightness and brightness stop at their limits', () => {
  expect(adjustHexLightness('#FFFFFF', 10)).toBe('#ffffff');
  expect(adjustHexLightness('#000000', -10)).toBe('#000000');
  // Brightening by 100 doubles the channels: 64 becomes 128, 16 becomes 32, and 128 would become
  // 256 but stops at 255.
  expect(applyRelativeColorManipulations('#408010', { brighten: 100 })).toBe('#80ff20');
  expect(applyRelativeColorManipulations('#408010', { brighten: -100 })).toBe('#000000');
});

test('only opaque colors next to white are close to white', () => {
  const colors = ['#FFFFFF', '#f4f4f4', '#DDE2E6', '#FFFFFF80'];
  expect(colors.map(isCloseToWhite)).toEqual([true, true, false, false]);
});

test('colors for Lottie animations are opaque, with channels from 0 to 1', () => {
  // `80` is 128 / 255, about 0.502, so the exact 0.5 expects rounding. The next line expects alpha
  // to be dropped.
  expect(hexToArray('#FF8000')).toEqual([1, 0.5, 0, 1]);
  expect(hexToArray('#FFFFFF80')).toEqual([1, 1, 1, 1]);
});
