import { colord, extend, type RgbaColor } from 'colord';
import namesPlugin from 'colord/plugins/names';

extend([namesPlugin]);

const BLACK = { r: 0, g: 0, b: 0 };
const WHITE = { r: 255, g: 255, b: 255 };

type Rgb = typeof BLACK;

export const isColor = (value: unknown): value is string =>
  typeof value === 'string' && colord(value).isValid();

function channelLuminance(channel: number): number {
  const share = channel / 255;
  return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
}

const luminanceOf = ({ r, g, b }: Rgb): number =>
  0.2126 * channelLuminance(r) + 0.7152 * channelLuminance(g) + 0.0722 * channelLuminance(b);

/** Returns the WCAG 2 relative luminance. Colord 2 rounds its own to two digits, too coarse to compare steps. */
export const relativeLuminance = (color: string): number => luminanceOf(colord(color).toRgb());

/** Whether the color contrasts more with black than with white. */
export function isLightColor(color: string | undefined): boolean {
  if (!color) return false;
  const luminance = relativeLuminance(color) + 0.05;
  return luminance / 0.05 > 1.05 / luminance;
}

export const isWhiteColor = (color: string | undefined): boolean =>
  !!color && relativeLuminance(color) >= 0.98;

const mix = (from: Rgb, to: Rgb, share: number): Rgb => ({
  r: from.r + (to.r - from.r) * share,
  g: from.g + (to.g - from.g) * share,
  b: from.b + (to.b - from.b) * share,
});

/** Returns the opaque color that results from a translucent one on the background. */
export function blendOver(background: string, color: string): string {
  const layer = colord(color).toRgb();
  return colord(mix(colord(background).toRgb(), layer, layer.a)).toRgbString();
}

/** Whether the text, which may be translucent, has the contrast to the background that WCAG 2 requires. */
export function isReadable(text: string, background: string): boolean {
  const textRgb = colord(text).toRgb();
  const backgroundRgb = colord(background).toRgb();
  const luminances = [mix(backgroundRgb, textRgb, textRgb.a), backgroundRgb].map(
    (color) => luminanceOf(color) + 0.05,
  );
  return Math.max(...luminances) / Math.min(...luminances) >= 4.5;
}

/** Mixes the color with black or white until it has this luminance, accurate to a quarter of a channel's unit. */
export function withLuminance(color: string, luminance: number): string {
  const seed: RgbaColor = colord(color).toRgb();
  const isDarker = luminanceOf(seed) > luminance;
  const target = isDarker ? BLACK : WHITE;
  let least = 0;
  let most = 1;
  for (let step = 0; step < 10; step += 1) {
    const share = (least + most) / 2;
    const isPast = isDarker
      ? luminanceOf(mix(seed, target, share)) < luminance
      : luminanceOf(mix(seed, target, share)) > luminance;
    if (isPast) most = share;
    else least = share;
  }
  return colord(mix(seed, target, least)).toRgbString();
}

export const withAlpha = (color: string, alpha: number): string => colord(color).alpha(alpha).toRgbString();
