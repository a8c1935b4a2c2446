import { colord } from 'colord';

export interface RgbaRecord {
  r: number;
  g: number;
  b: number;
  /** From 0 to 1, and only for a color that isn't opaque. */
  a?: number;
}

/** Hue in degrees, the others in percent. */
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

/** Takes any notation. The alpha digits are there only for a color that isn't opaque. */
export const rgbaToHex = (color: RgbaRecord | string): string => colord(color).toHex();

/** The form that vector animations use: four shares from 0 to 1. */
export function hexToArray(color: string): [number, number, number, number] {
  const { r, g, b } = colord(color).toRgb();
  const share = (channel: number) => Math.round((channel / 255) * 100) / 100;
  return [share(r), share(g), share(b), 1];
}
