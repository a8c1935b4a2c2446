/** What the layers above reach theming through. Inside it, modules import each other directly. */

export { setMomentLocale } from '@/localization/dateLibrary';
export { getDeviceLocale } from '@/localization/deviceLanguage';
export { LocaleContext, LocaleProvider } from '@/localization/localeContext';
export type { AppConfig, AppConfigSettings } from './appConfig';
export type { AppTheme, AppThemeColors, BlockThemes } from './appTheme';
export { buildAppThemes } from './buildAppThemes';
export {
  getDefaultPlatformColors,
  getDefaultTheme,
  getDefaultThemeName,
  getThemeNames,
} from './builtInThemes';
export * from './colors';
export * from './contexts';
export { defaultScreens } from './defaultScreens';
export type { DefaultStyles } from './defaultStyles';
export { getEventConfig } from './eventConfig';
export { migrateConfig } from './migrateConfig';
export { defaultRuntimeConfig, getRuntimeConfig, type StyleOverrides } from './runtimeConfig';
export { STYLE_OVERRIDE_CONTEXT_TYPE } from './styleOverrideContextType';
export { useGenerateBlockThemeColors } from './useGenerateBlockThemeColors';
export { useStylesContext } from './useStylesContext';
