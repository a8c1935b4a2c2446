import { useContext, useMemo } from 'react';
import { type AppTheme, ThemeContext } from '@/theme';

/** What a component draws with, worked out from the theme and again only when that changes. */
export function useThemedStyles<Styles>(build: (theme: AppTheme) => Styles): Styles {
  const { theme } = useContext(ThemeContext);
  return useMemo(() => build(theme), [build, theme]);
}
