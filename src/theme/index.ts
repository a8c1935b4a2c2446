/** Exports for the layers above. Modules in this folder import each other directly. */

export { setMomentLocale } from '@/localization/dates/setMomentLocale';
export { LocaleContext } from '@/localization/LocaleContext';
export type { AppConfigSettings } from './appConfig';
export type { AppTheme, AppThemeColors, BlockThemes } from './appTheme';
export { buildAppThemes } from './buildAppThemes';
export {
  getDefaultTheme,
  getThemeNames,
} from './builtInThemes';
export * from './colors';
export * from './contexts';
export { getEventConfig } from './eventConfig';
export { defaultRuntimeConfig, getRuntimeConfig } from './runtimeConfig';
export { STYLE_OVERRIDE_CONTEXT_TYPE } from './styleOverrideContextType';
export { useStylesContext } from './useStylesContext';
