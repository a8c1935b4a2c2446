import { useContext } from 'react';
import { getTextColor, ThemeContext } from '@/theme';

/**
 * Returns the colors for screens that are shown before an event opens. If `isDefault` is true, the colors suit the dark
 * picture behind these screens in the default app. Otherwise, they suit the primary color of an organiser's own app.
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
