/*
 * Chooses a readable text color for a background and classifies backgrounds as light or close to
 * white. The brightness of the background selects the theme's color for dark or light ground, and
 * opacity and lightness are applied to that color afterwards.
 */
import type { ThemeWithPlatform } from '../appTheme';
import { isLightColor } from './color';
import { createColorStack } from './colorStack';
import { hexToRgba } from './conversions';
import { applyColorManipulations, type ColorManipulations } from './manipulations';
import { pickShadesFromStack } from './shades';

/**
 * Whether the color is light by its perceived brightness. `blocksIsLightColor` compares contrasts instead, and so has
 * other results for strong reds.
 */
export function isLight(color: string): boolean {
  const { r, g, b } = hexToRgba(color);
  // Pure red gives 76.245 and counts as dark. A gray of 125 is still dark, and 126 is light.
  return Math.round(299 * r + 587 * g + 114 * b) / 1000 > 125;
}

export const blocksIsLightColor = isLightColor;

/**
 * Saves building a whole stack again for a known color. Keys are in upper case, so both spellings
 * share an entry.
 */
const closeToWhite = new Map<string, boolean>();

export function isCloseToWhite(color: string): boolean {
  const hasAlphaDigits = color.length === 9;
  if (hasAlphaDigits) return false;
  const key = color.toUpperCase();
  const known = closeToWhite.get(key);
  if (known !== undefined) return known;
  // `true` keeps the exact color in the stack; `pickShadesFromStack` throws without it.
  const shades = pickShadesFromStack(createColorStack(key, 'block', true).default);
  closeToWhite.set(key, shades.isCloseToWhite);
  return shades.isCloseToWhite;
}

export function getTextColorOnDarkOrLight(
  theme: ThemeWithPlatform,
  onDark: boolean,
  opacity?: ColorManipulations['opacity'],
  isError = false,
  lightness?: number,
): string {
  const { platform } = theme.colors;
  const plain = onDark ? platform.onDark : platform.onLight;
  const error = onDark ? platform.errorOnDark : platform.errorOnLight;
  return applyColorManipulations(isError ? error : plain, { opacity, lightness });
}

export const getTextColor = (
  theme: ThemeWithPlatform,
  background: string,
  opacity?: ColorManipulations['opacity'],
  isError?: boolean,
  lightness?: number,
): string => getTextColorOnDarkOrLight(theme, !isLight(background), opacity, isError, lightness);
