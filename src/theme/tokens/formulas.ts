/*
 * Turns a finalized palette into a complete set of design tokens for one theme. Two private
 * builders do the work: each passes the theme's part of the palette to `colorTokens` and joins the
 * result with the fixed scales. The exported functions only bind the theme, so a caller picks a
 * generation and a theme by picking a function.
 */
import type { FinalizedPalette } from './colorPalette';
import { colorTokens } from './colorTokens';
import {
  animation,
  borderRadius,
  borderSize,
  depth,
  iconSize,
  olderAnimation,
  olderBorderRadius,
  olderIconSize,
  spacing,
  transition,
  typefaces,
} from './fixedScales';

export interface FormulaOptions {
  flags: { typographyUpdates?: boolean };
}

/**
 * Its return type defines `TokenSet`, so a property added or removed here changes the type for all
 * users of the tokens. Shadows are built from white in the dark theme and from black otherwise.
 */
function formula(palette: FinalizedPalette, theme: 'default' | 'dark', { flags }: FormulaOptions) {
  const isDark = theme === 'dark';
  const { colors, backgroundColor, borderColor, textColor } = colorTokens(palette[theme], {
    isDark,
    isOlder: false,
  });
  return {
    colors,
    backgroundColor,
    borderColor,
    depth: depth(isDark ? 'white' : 'black'),
    icon: { size: iconSize },
    size: { border: { ...borderSize, radius: borderRadius } },
    transition,
    font: { ...typefaces(flags.typographyUpdates), color: textColor },
    animation,
    spacing,
  };
}

/**
 * The result has no `spacing`, so it isn't a `TokenSet`. Depth starts from black in both themes,
 * and `typefaces` gets no flag.
 */
function olderFormula(palette: FinalizedPalette, theme: 'default' | 'dark') {
  const { colors, backgroundColor, borderColor, textColor } = colorTokens(palette[theme], {
    isDark: theme === 'dark',
    isOlder: true,
  });
  return {
    colors,
    backgroundColor,
    borderColor,
    depth: depth('black'),
    icon: { size: olderIconSize },
    size: { border: { ...borderSize, radius: olderBorderRadius } },
    transition,
    font: { ...typefaces(), color: textColor },
    animation: olderAnimation,
  };
}

/** All design tokens for a palette: colors by use and state, and scales that are the same for all palettes. */
export type TokenSet = ReturnType<typeof formula>;

export const selvoDefaultTheme = (
  palette: FinalizedPalette,
  options: FormulaOptions = { flags: {} },
): TokenSet => formula(palette, 'default', options);

export const selvoDarkFormula = (
  palette: FinalizedPalette,
  options: FormulaOptions = { flags: {} },
): TokenSet => formula(palette, 'dark', options);

export const defaultFormula = (palette: FinalizedPalette) => olderFormula(palette, 'default');
export const darkFormula = (palette: FinalizedPalette) => olderFormula(palette, 'dark');
