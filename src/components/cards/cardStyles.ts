/*
 * Derives the shared look of cards from a theme: surface, text color, frame, and the discs behind
 * avatars and icons. The functions are pure, so callers have to run them again when the theme
 * changes. Both kinds of disc take their colors from `getDiscColors` and match.
 */
import type { ViewStyle } from 'react-native';
import { type AppTheme, applyColorManipulations } from '@/theme';
// Unlike `getTextColor` of '@/theme', this function compares brightness, not contrast. On discs of a strong red or
// orange, it returns a light text color.
import { getTextColor } from '@/theme/tokens/textColors';

const DEFAULT_DISC_SIZE = 144;

export const getCardColor = ({ colors }: AppTheme): string =>
  colors.baseIsCloseToWhite ? '#FFFFFF' : colors.container;

export const getCardTextColor = ({ colors }: AppTheme): string => colors.fontBase;

/**
 * The border appears just where the base color is white, since a white card would not stand out
 * from it. Elsewhere its width is 0 and `borderColor` has no effect.
 */
export const getCardContainerStyles = (theme: AppTheme) => ({
  borderRadius: 10,
  paddingVertical: 24,
  paddingHorizontal: 16,
  backgroundColor: getCardColor(theme),
  borderWidth: theme.colors.baseIsWhite ? 1 : 0,
  borderColor: applyColorManipulations(theme.colors.platform.onLight, { opacity: 20 }),
});

function getDiscColors(theme: AppTheme) {
  const fill = theme.colors.baseIsCloseToWhite ? theme.colors.primary : theme.colors.accent;
  return { fill, line: getTextColor(theme, fill) };
}

/**
 * Half the size as radius makes a circle: 144 gives 72. `overflow: 'hidden'` crops the square
 * photo to it. No border width is set, so `borderColor` shows once a caller adds one.
 */
export function getCardAvatarStyles(theme: AppTheme, size = DEFAULT_DISC_SIZE) {
  const { fill, line } = getDiscColors(theme);
  const square = { width: size, height: size };
  return {
    avatar: {
      ...square,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: size / 2,
      overflow: 'hidden',
      position: 'relative',
      borderColor: theme.colors.action,
    } satisfies ViewStyle,
    avatarBackground: { backgroundColor: fill },
    monogram: { ...theme.text.h1, color: line },
    /** Covers the monogram once the photo has loaded. */
    photo: { ...square, alignSelf: 'center', position: 'absolute', flex: 1 } as const,
  };
}

/**
 * The icon takes half the disc, so 72 of 144 points, and is centered in it.
 */
export function getCardIconStyles(theme: AppTheme, size = DEFAULT_DISC_SIZE) {
  const { fill, line } = getDiscColors(theme);
  return {
    iconContainer: {
      width: size,
      height: size,
      backgroundColor: fill,
      justifyContent: 'center',
      borderRadius: size / 2,
    } satisfies ViewStyle,
    icon: { alignSelf: 'center', width: size / 2, height: size / 2 } as const,
    iconLineColor: { color: line },
  };
}
