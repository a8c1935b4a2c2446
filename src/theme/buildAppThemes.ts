/*
 * Turns a stored theme with a few base colors into one complete theme per block type.
 * `buildAppThemes` first fills gaps in the colors, then has `buildThemes` generate token sets from
 * four of them, and `blockColors` flattens each set into hex strings beside the original colors.
 * Other members of the theme, such as its text styles, are passed on by reference and shared by
 * the blocks.
 */
import type { AppThemeColors, ThemeColors } from './appTheme';
import { getDefaultTheme } from './builtInThemes';
import { getTextColor, isReadable } from './colors';
import { safeEntries } from './records';
import { type BlockKey, type BlockTokenSet, buildThemes } from './tokens/blockThemes';
import { isColor } from './tokens/color';
import { rgbaToHex } from './tokens/conversions';

/**
 * Keeps the other members of the given theme type, so callers get back whatever else they passed
 * in.
 */
type WithBlockColors<Theme> = Omit<Theme, 'colors'> & { colors: AppThemeColors };

export interface AppThemes<Theme> {
  /** Theme for everything outside of blocks. It is the same as that of the mood block. */
  defaultTheme: WithBlockColors<Theme>;
  blockThemes: Record<BlockKey, WithBlockColors<Theme>>;
}

/**
 * The spread turns a missing object into an empty one, so a stored theme without `platform`
 * doesn't fail here.
 */
const readableColors = (colors: object): object =>
  Object.fromEntries(safeEntries({ ...colors }).filter(([, color]) => isColor(color)));

/** Replaces missing and invalid colors by the default theme's, since stored themes may contain both. */
function completeColors(colors: ThemeColors): ThemeColors {
  // Later spreads win: the default replaces everything it knows, then valid stored colors replace
  // the default. A stored primary of `blurple` thus becomes `#182261`. The first spread only
  // matters for extra members that the default lacks. `safeMode` and `platform` aren't color
  // strings, so the filter drops them and they need lines of their own.
  const { colors: fallback } = getDefaultTheme();
  return {
    ...colors,
    ...fallback,
    ...readableColors(colors),
    safeMode: colors.safeMode ?? fallback.safeMode,
    platform: { ...colors.platform, ...fallback.platform, ...readableColors(colors.platform) },
  };
}

function blockColors(colors: ThemeColors, tokens: BlockTokenSet): AppThemeColors {
  const { block, backgroundColor, borderColor, font, palette } = tokens;
  const { interactive, neutral } = tokens.colors;
  // Both are converted first because the contrast check below compares them as hex strings.
  const action = rgbaToHex(backgroundColor.click.base);
  const fill = rgbaToHex(font.color.fill);
  return {
    ...colors,
    platform: { ...colors.platform },
    base: rgbaToHex(block.base),
    accent: rgbaToHex(block.accent),
    active: rgbaToHex(block.hover),
    container: rgbaToHex(block.container),
    action,
    // The token formulas always use white text here, which isn't readable on every color that an organiser may choose.
    fontActionContained: isReadable(fill, action) ? fill : getTextColor({ colors }, action),
    chipActive: rgbaToHex(interactive[20]),
    chipBase: rgbaToHex(interactive[15]),
    chipTextActive: rgbaToHex(neutral[150]),
    chipTextBase: rgbaToHex(neutral[150]),
    fontBase: rgbaToHex(font.color.base),
    fontSoft: rgbaToHex(font.color.soft),
    fontDisabled: rgbaToHex(font.color.disabled),
    borderBase: rgbaToHex(borderColor.base),
    borderSoft: rgbaToHex(borderColor.soft),
    borderFoucs: rgbaToHex(borderColor.focus),
    borderDisabled: rgbaToHex(borderColor.disabled),
    neutralBackground: rgbaToHex(backgroundColor.fillNeutral.base),
    notificationBackground: rgbaToHex(font.color.danger.base),
    notificationText: rgbaToHex(font.color.danger.fill),
    baseIsLight: block.isLight,
    baseIsDark: block.isDark,
    baseIsWhite: block.isWhite,
    baseIsCloseToWhite: block.isCloseToWhite,
    palette,
  };
}

export function buildAppThemes<Theme extends { colors: ThemeColors }>(theme: Theme): AppThemes<Theme> {
  // Has to come before `buildThemes`, so that the token formulas get only complete colors.
  const colors = completeColors(theme.colors);
  // The background block is generated from `add2`; the stored theme has no color named background.
  const { primary, secondary, add2: background, mood, safeMode } = colors;
  const tokenSets = buildThemes({ primary, secondary, background, mood }, safeMode);
  const blockTheme = (key: BlockKey) => ({ ...theme, colors: blockColors(colors, tokenSets[key]) });
  const blockThemes = {
    primary: blockTheme('primary'),
    secondary: blockTheme('secondary'),
    background: blockTheme('background'),
    mood: blockTheme('mood'),
  };
  // This is the same object as the mood block's theme, not a copy, so a change to one shows in the
  // other.
  return { defaultTheme: blockThemes.mood, blockThemes };
}
