import type { TextStyle } from 'react-native';
import type { PlatformReference } from './styleReferences';
import type { ThemePalette } from './tokens/blockThemes';

export interface PaletteColors {
  primary: string;
  secondary: string;
  add1: string;
  add2: string;
  add3: string;
  mood: string;
}

export interface PlatformColors {
  surface1: string;
  surface2: string;
  background1: string;
  background2: string;
  notification: string;
  disabled: string;
  /** Color of text and icons on light backgrounds. */
  onLight: string;
  onLight10Grayscale: string;
  /** Color of text and icons on dark backgrounds. */
  onDark: string;
  errorOnDark: string;
  errorOnLight: string;
  gameStats: string;
}

/** Colors that a block's theme adds to the palette. A block is a part of a screen with its own background. */
export interface BlockColors {
  base: string;
  accent: string;
  active: string;
  container: string;
  action: string;
  fontActionContained: string;
  chipActive: string;
  chipBase: string;
  chipTextActive: string;
  chipTextBase: string;
  fontBase: string;
  fontSoft: string;
  fontDisabled: string;
  borderBase: string;
  borderSoft: string;
  /** Misspelt like this in stored style overrides. */
  borderFoucs: string;
  borderDisabled: string;
  neutralBackground: string;
  notificationBackground: string;
  notificationText: string;
}

export type TextStyleKey =
  | 'h1'
  | 'h2'
  | 'h3'
  | 'h4'
  | 'h5'
  | 'h6'
  | 'input'
  | 'body1'
  | 'body2'
  | 'caption1'
  | 'caption1Active'
  | 'caption2'
  | 'caption2Active';

export interface TypographyStyle {
  fontSize: number;
  lineHeight: number;
  fontWeight: NonNullable<TextStyle['fontWeight']>;
  fontStyle: NonNullable<TextStyle['fontStyle']>;
  textAlign: NonNullable<TextStyle['textAlign']>;
  textDecorationLine: NonNullable<TextStyle['textDecorationLine']>;
  textShadowColor: string;
  fontFamily: string;
  textTransform: NonNullable<TextStyle['textTransform']>;
}

export interface ThemeColors extends PaletteColors {
  safeMode: boolean;
  platform: PlatformColors;
}

/** A theme as it is stored or built in. Its fonts still differ by operating system, and it has no block colors. */
export interface ThemeDefinition {
  colors: ThemeColors;
  text: Record<TextStyleKey, Omit<TypographyStyle, 'fontFamily'> & { fontFamily: PlatformReference<string> }>;
}

export interface AppThemeColors extends ThemeColors, BlockColors {
  baseIsLight: boolean;
  baseIsDark: boolean;
  baseIsWhite: boolean;
  baseIsCloseToWhite: boolean;
  /** The colors from which the block's colors were generated. */
  palette: ThemePalette & { safeMode: boolean };
}

/** The theme as components read it, with the colors of a block. */
export interface AppTheme {
  colors: AppThemeColors;
  text: Record<TextStyleKey, TypographyStyle>;
}

export interface ThemeWithPlatform {
  colors: { platform: PlatformColors };
}

/** A theme for each type of block. */
export interface BlockThemes {
  primary: AppTheme;
  secondary: AppTheme;
  background: AppTheme;
  mood: AppTheme;
}
