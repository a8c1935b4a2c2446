import { type ReactNode, useContext, useMemo } from 'react';
import {
  type AppTheme,
  type BlockThemes,
  BlockThemeTemplatesContext,
  buildAppThemes,
  ThemeContext,
  ThemeProvider,
} from '@/theme';

export type BlockColorKey = keyof BlockThemes;

/** Colors that replace the event's colors in a part of a screen. */
export interface PaletteOverride {
  primary?: string;
  secondary?: string;
  background?: string;
  mood?: string;
  safeMode?: boolean;
}

interface Props {
  blockColorKey?: BlockColorKey;
  paletteOverride?: PaletteOverride;
  children?: ReactNode;
}

function overridePalette(theme: AppTheme, override: PaletteOverride): AppTheme {
  const { colors } = theme;
  return {
    ...theme,
    colors: {
      ...colors,
      primary: override.primary ?? colors.primary,
      secondary: override.secondary ?? colors.secondary,
      add2: override.background ?? colors.add2,
      mood: override.mood ?? colors.mood,
      safeMode: override.safeMode ?? colors.safeMode,
    },
  };
}

function useBlockThemes(paletteOverride?: PaletteOverride): BlockThemes | null {
  const { theme } = useContext(ThemeContext);
  const eventThemes = useContext(BlockThemeTemplatesContext);
  const { primary, secondary, background, mood, safeMode } = paletteOverride ?? {};
  const isOverridden = Boolean(paletteOverride);
  return useMemo(() => {
    if (!isOverridden) return eventThemes;
    return buildAppThemes(overridePalette(theme, { primary, secondary, background, mood, safeMode }))
      .blockThemes;
  }, [eventThemes, theme, isOverridden, primary, secondary, background, mood, safeMode]);
}

/**
 * Provides the theme for content on one of the event's block colors. Screens that consist of blocks give each block one
 * of these colors as its background.
 */
export function BlockThemeProvider({ blockColorKey = 'mood', paletteOverride, children }: Props) {
  const blockThemes = useBlockThemes(paletteOverride);
  return <ThemeProvider theme={blockThemes?.[blockColorKey]}>{children}</ThemeProvider>;
}

type NamedProviderProps = Omit<Props, 'blockColorKey'>;

export const PrimaryThemeProvider = (props: NamedProviderProps) => (
  <BlockThemeProvider {...props} blockColorKey="primary" />
);

export const SecondaryThemeProvider = (props: NamedProviderProps) => (
  <BlockThemeProvider {...props} blockColorKey="secondary" />
);

export const BackgroundThemeProvider = (props: NamedProviderProps) => (
  <BlockThemeProvider {...props} blockColorKey="background" />
);

/**
 * Provides the theme for a white page, in every event. Only a theme from the developer tools keeps its own
 * background.
 */
export function WhiteBackgroundThemeProvider({ children }: { children?: ReactNode }) {
  const { devToolsThemeEnabled } = useContext(ThemeContext);
  return (
    <BackgroundThemeProvider paletteOverride={devToolsThemeEnabled ? undefined : { background: '#ffffff' }}>
      {children}
    </BackgroundThemeProvider>
  );
}

export const MoodThemeProvider = (props: NamedProviderProps) => (
  <BlockThemeProvider {...props} blockColorKey="mood" />
);

const lightThemes = new WeakMap<AppTheme, AppTheme>();

function getLightTheme(theme: AppTheme): AppTheme {
  const light =
    lightThemes.get(theme) ?? buildAppThemes(overridePalette(theme, { mood: '#FFFFFF' })).defaultTheme;
  lightThemes.set(theme, light);
  return light;
}

/**
 * Provides the theme for content on a card that is light on every block. With the colors of a dark block, the content
 * would be invisible there.
 */
export function LightSurfaceThemeProvider({ children }: { children?: ReactNode }) {
  const { theme } = useContext(ThemeContext);
  return (
    <ThemeProvider theme={theme.colors.baseIsDark ? getLightTheme(theme) : theme}>{children}</ThemeProvider>
  );
}
