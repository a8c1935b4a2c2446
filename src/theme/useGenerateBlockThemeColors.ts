import { useMemo } from 'react';
import type { AppTheme, AppThemeColors } from './appTheme';
import { buildAppThemes } from './buildAppThemes';
import type { BlockKey } from './tokens/blockThemes';

interface BlockThemeItem {
  blockTheme: Omit<AppTheme, 'colors'> & {
    colors: Omit<AppThemeColors, 'notificationBackground' | 'notificationText'>;
  };
  blockColorKey: BlockKey;
}

/** Returns the block themes as a list, which is empty until the palette is complete. Only tests use this hook. */
export function useGenerateBlockThemeColors(theme: AppTheme): BlockThemeItem[] {
  return useMemo(() => {
    const { primary, secondary, add2, mood } = theme.colors;
    if (!primary || !secondary || !add2 || !mood) return [];
    const { blockThemes } = buildAppThemes(theme);
    return (Object.keys(blockThemes) as BlockKey[]).map((blockColorKey) => {
      const { notificationBackground, notificationText, ...colors } = blockThemes[blockColorKey].colors;
      return { blockTheme: { ...theme, colors }, blockColorKey };
    });
  }, [theme]);
}
