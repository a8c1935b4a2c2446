import type { AppTheme } from '@/theme';

/** Returns the style overrides for menus in dark blocks. The menus' style table is made for light backgrounds only. */
export const getDarkBlockMenuStyles = ({ colors }: AppTheme) =>
  colors.baseIsDark
    ? {
        background: { backgroundColor: colors.base },
        text: { color: colors.fontBase },
        icon: { tintColor: colors.fontBase },
      }
    : undefined;
