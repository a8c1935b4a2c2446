import { useContext } from 'react';
import { getTextColor, ThemeContext } from '@/theme';

/**
 * Returns the colors for screens that are shown before an event opens. On these screens, the default app has a dark
 * picture, and a branded app its own color.
 */
export function useEntryColors(isDefault: boolean) {
  const { theme } = useContext(ThemeContext);
  const { primary, action, platform } = theme.colors;
  return {
    background: primary,
    statusBar: isDefault ? platform.surface2 : primary,
    text: isDefault ? platform.onDark : getTextColor(theme, primary),
    button: isDefault ? platform.onDark : action,
  };
}
