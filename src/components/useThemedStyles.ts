import { useContext, useMemo } from 'react';
import { type AppTheme, ThemeContext } from '@/theme';

/** Returns styles that are built from the theme, and built again only when the theme changes. */
export function useThemedStyles<Styles>(build: (theme: AppTheme) => Styles): Styles {
  const { theme } = useContext(ThemeContext);
  return useMemo(() => build(theme), [build, theme]);
}
