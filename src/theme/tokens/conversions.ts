import { colord } from 'colord';

export interface RgbaRecord {
  r: number;
  g: number;
  b: number;
  /** Opacity from 0 to 1. Missing for opaque colors. */
  a?: number;
}

/** Hue in degrees, saturation and lightness in percent. */
export interface HslRecord {
  h: number;
  s: number;
  l: number;
  a?: number;
}

function withoutOpaqueAlpha<Channels extends { a: number }>({ a, ...channels }: Channels) {
  return a < 1 ? { ...channels, a } : channels;
}

export const hexToRgba = (color: string): RgbaRecord => withoutOpaqueAlpha(colord(color).toRgb());

export const rgbToHsl = (color: RgbaRecord): HslRecord => withoutOpaqueAlpha(colord(color).toHsl());

export const hslToRgb = (color: HslRecord): RgbaRecord => withoutOpaqueAlpha(colord(color).toRgb());

/** Converts a color in any notation to hex. The result has alpha digits only if the color is translucent. */
export const rgbaToHex = (color: RgbaRecord | string): string => colord(color).toHex();

/** Converts a color to the format of Lottie animations: four channels from 0 to 1, always with full opacity. */
export function hexToArray(color: string): [number, number, number, number] {
  const { r, g, b } = colord(color).toRgb();
  const share = (channel: number) => Math.round((channel / 255) * 100) / 100;
  return [share(r), share(g), share(b), 1];
}
