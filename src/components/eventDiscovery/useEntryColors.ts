import { useContext } from 'react';
import { getTextColor, ThemeContext } from '@/theme';

/** The colors of a screen on the way into an event: on our own dark pictures, or on the brand's color. */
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
