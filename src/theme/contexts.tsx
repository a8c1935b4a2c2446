/*
 * Passes the runtime configuration to components through four separate contexts, for the theme,
 * styles, settings and block themes. `RuntimeConfigProvider` splits a configuration among the four
 * providers, so a component that reads one context isn't rendered again for a change in another.
 * Apart from settings, a provider without its prop uses the part from `defaultRuntimeConfig`.
 */
import { createContext, type ReactNode, useMemo } from 'react';
import type { AppConfigSettings } from './appConfig';
import type { AppTheme, BlockThemes } from './appTheme';
import { defaultRuntimeConfig, type RuntimeConfig, type StyleOverrides } from './runtimeConfig';

export interface ThemeContextValue {
  theme: AppTheme;
  devToolsThemeEnabled?: boolean;
}

/** The types ignore that the theme is empty without a provider, since all screens are rendered within one. */
export const ThemeContext = createContext<ThemeContextValue>({ theme: {} as AppTheme });
export const StylesContext = createContext<{ styles: StyleOverrides }>({ styles: {} });
export const SettingsContext = createContext<{ settings?: AppConfigSettings }>({});
/**
 * Null without a provider, so readers have to handle that case.
 */
export const BlockThemeTemplatesContext = createContext<BlockThemes | null>(null);

interface ThemeProviderProps {
  theme?: AppTheme;
  devToolsThemeEnabled?: boolean;
  children?: ReactNode;
}

export function ThemeProvider({
  theme = defaultRuntimeConfig.theme,
  devToolsThemeEnabled = false,
  children,
}: ThemeProviderProps) {
  // Without the memo, each render would create a new object, and all readers of the context would
  // render again even with an unchanged theme.
  const value = useMemo(() => ({ theme, devToolsThemeEnabled }), [theme, devToolsThemeEnabled]);
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

interface StylesProviderProps {
  styles?: StyleOverrides;
  children?: ReactNode;
}

export function StylesProvider({ styles = defaultRuntimeConfig.styles, children }: StylesProviderProps) {
  const value = useMemo(() => ({ styles }), [styles]);
  return <StylesContext value={value}>{children}</StylesContext>;
}

interface SettingsProviderProps {
  settings?: AppConfigSettings;
  children?: ReactNode;
}

/**
 * Has no default, unlike the other providers: without settings in the configuration, readers get
 * undefined.
 */
function SettingsProvider({ settings, children }: SettingsProviderProps) {
  const value = useMemo(() => ({ settings }), [settings]);
  return <SettingsContext value={value}>{children}</SettingsContext>;
}

interface BlockThemeTemplatesProviderProps {
  blockThemes?: BlockThemes;
  children?: ReactNode;
}

export function BlockThemeTemplatesProvider({
  blockThemes = defaultRuntimeConfig.blockThemes,
  children,
}: BlockThemeTemplatesProviderProps) {
  // The value is passed without a wrapper object, so its identity is that of the prop and no memo
  // is needed.
  return <BlockThemeTemplatesContext value={blockThemes}>{children}</BlockThemeTemplatesContext>;
}

interface RuntimeConfigProviderProps {
  config: RuntimeConfig;
  children?: ReactNode;
}

/** Provides all parts of a runtime configuration to the components within it. */
export function RuntimeConfigProvider({ config, children }: RuntimeConfigProviderProps) {
  // The order of nesting has no effect, since none of these providers reads another's context.
  return (
    <BlockThemeTemplatesProvider blockThemes={config.blockThemes}>
      <ThemeProvider theme={config.theme}>
        <StylesProvider styles={config.styles}>
          <SettingsProvider settings={config.settings}>{children}</SettingsProvider>
        </StylesProvider>
      </ThemeProvider>
    </BlockThemeTemplatesProvider>
  );
}
