/** What the app takes from the design tokens. Here `getTextColor` judges the background by brightness. */

export {
  getDefaultPlatformColors,
  getDefaultTheme,
  getDefaultThemeName,
  getThemeColorsKeys,
  getThemeNames,
  themes,
} from '../builtInThemes';
export { hexToRgba, hslToRgb, rgbaToHex, rgbToHsl } from './conversions';
export {
  adjustHexLightness,
  applyColorManipulations,
  applyOpacityAndLightness,
  applyRelativeColorManipulations,
} from './manipulations';
export {
  blocksIsLightColor,
  getTextColor,
  getTextColorOnDarkOrLight,
  isCloseToWhite,
  isLight,
  onDarkOrLight,
  onErrorDarkOrLight,
} from './textColors';
