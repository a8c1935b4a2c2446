import type { AppTheme } from '@/theme';

/** The menus' style table is made for light backgrounds, while their rows take the colors of the block. */
export const getDarkBlockMenuStyles = ({ colors }: AppTheme) =>
  colors.baseIsDark
    ? {
        background: { backgroundColor: colors.base },
        text: { color: colors.fontBase },
        icon: { tintColor: colors.fontBase },
      }
    : undefined;
