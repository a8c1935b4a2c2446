import type { ThemeWithPlatform } from './appTheme';
import type { ColorManipulations } from './tokens/manipulations';
import { blocksIsLightColor, getTextColorOnDarkOrLight } from './tokens/textColors';

export { blendOver, isColor, isReadable } from './tokens/color';
export { rgbaToHex } from './tokens/conversions';
export {
  adjustHexLightness,
  applyColorManipulations,
  applyRelativeColorManipulations,
} from './tokens/manipulations';
export { getTextColorOnDarkOrLight, isCloseToWhite } from './tokens/textColors';

/** Whether dark text reads better on the color than light text. */
export const isColorLight = blocksIsLightColor;

/** Returns the theme's text color that is readable on the background. */
export const getTextColor = (
  theme: ThemeWithPlatform,
  background: string,
  opacity?: ColorManipulations['opacity'],
  isError?: boolean,
  lightness?: number,
): string => getTextColorOnDarkOrLight(theme, !isColorLight(background), opacity, isError, lightness);
