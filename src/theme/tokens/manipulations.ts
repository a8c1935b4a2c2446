import { colord } from 'colord';
import { hexToRgba, hslToRgb, rgbaToHex, rgbToHsl } from './conversions';

/** Changes to a color. A value of 0 counts as not given, so an `opacity` of 0 leaves the color as it is. */
export interface ColorManipulations {
  /** Opacity in percent. Style tables may contain it as a string. */
  opacity?: number | string;
  /** Percentage points to add to the HSL lightness. */
  lightness?: number;
  /** Changes relative to the current value, in percent. Negative values reduce it. */
  saturate?: number;
  lighten?: number;
  brighten?: number;
}

type RelativeManipulations = Pick<ColorManipulations, 'saturate' | 'lighten' | 'brighten'>;

const SIX_DIGITS = /^#[0-9a-f]{6}$/i;

const scale = (value: number, percent: number, maximum = 100): number =>
  Math.round(Math.min(Math.max(value * (1 + percent / 100), 0), maximum));

export const adjustHexLightness = (color: string, amount: number): string =>
  colord(color)
    .lighten(amount / 100)
    .toHex();

function applyOpacity(color: string, percent: number): string {
  const share = Math.min(Math.max(percent / 100, 0), 1);
  if (!SIX_DIGITS.test(color))
    return colord(color)
      .alpha(colord(color).alpha() * share)
      .toHex();
  const digits = Math.round(255 * share).toString(16);
  return color + digits.padStart(2, '0');
}

function applyOpacityAndLightness(
  color: string,
  opacity?: ColorManipulations['opacity'],
  lightness?: number,
): string {
  const lit = lightness ? adjustHexLightness(color, lightness) : color;
  return Number(opacity) ? applyOpacity(lit, Number(opacity)) : lit;
}

function brightenColor(color: string, percent: number): string {
  const { r, g, b, ...alpha } = hexToRgba(color);
  return rgbaToHex({
    r: scale(r, percent, 255),
    g: scale(g, percent, 255),
    b: scale(b, percent, 255),
    ...alpha,
  });
}

function adjustRelativeHSL(color: string, saturate = 0, lighten = 0): string {
  const { h, s, l, ...alpha } = rgbToHsl(hexToRgba(color));
  return rgbaToHex(hslToRgb({ h, s: scale(s, saturate), l: scale(l, lighten), ...alpha }));
}

export function applyRelativeColorManipulations(
  color: string,
  { saturate, lighten, brighten }: RelativeManipulations = {},
): string {
  const bright = brighten ? brightenColor(color, brighten) : color;
  return saturate || lighten ? adjustRelativeHSL(bright, saturate, lighten) : bright;
}

export function applyColorManipulations(color: string, manipulations: ColorManipulations = {}): string {
  const { opacity, lightness, ...relative } = manipulations;
  return applyRelativeColorManipulations(applyOpacityAndLightness(color, opacity, lightness), relative);
}
