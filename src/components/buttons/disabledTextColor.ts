import { type AppTheme, getTextColor } from '@/theme';
import { BUTTON_DISABLED_OPACITY } from './buttonStyles';

/** A disabled label takes its color from what it stands on, which the caller therefore has to name. */
export function getDisabledTextColor(theme: AppTheme, backgroundColor?: string): string {
  if (!backgroundColor) throw new Error('For disabled button, background color is required.');
  return getTextColor(theme, backgroundColor, BUTTON_DISABLED_OPACITY);
}
