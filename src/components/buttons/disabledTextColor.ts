import { type AppTheme, getTextColor } from '@/theme';
import { BUTTON_DISABLED_OPACITY } from './buttonStyles';

/**
 * Returns the color of a disabled label. The color depends on the one behind the label, which callers must therefore
 * pass.
 */
export function getDisabledTextColor(theme: AppTheme, backgroundColor?: string): string {
  if (!backgroundColor) throw new Error('For disabled button, background color is required.');
  return getTextColor(theme, backgroundColor, BUTTON_DISABLED_OPACITY);
}
