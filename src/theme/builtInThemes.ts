/*
 * Holds the built-in themes and hands out deep copies of them by name. The themes differ in five
 * colors and share the mood color, platform colors and typography. An unknown or missing name
 * leads to the default theme.
 */
import type { PlatformColors, ThemeDefinition } from './appTheme';
import { copyDeep } from './records';
import { typography } from './typography';

/**
 * A function, so that each theme gets a platform object of its own.
 */
const getDefaultPlatformColors = (): PlatformColors => ({
  surface1: '#FFFFFF',
  surface2: '#1A2026',
  background1: '#FFFFFF',
  background2: '#F8F8F8',
  notification: '#D11F19',
  disabled: '#EFEFEF',
  onLight: '#1A2026',
  onLight10Grayscale: '#E1E6EA',
  onDark: '#FFFFFF',
  errorOnDark: '#FFFFFF',
  errorOnLight: '#AD5900',
  gameStats: '#098529',
});

const convertToAppTheme = (definition: ThemeDefinition): ThemeDefinition => ({ ...definition });

/**
 * `typography` is one object for all themes, and its fonts are still references by operating
 * system. `applyResolvers` replaces those in place, which would change every theme if
 * `getDefaultTheme` didn't copy first.
 */
const theme = (primary: string, secondary: string, add1: string, add2: string, add3: string) =>
  convertToAppTheme({
    colors: {
      primary,
      secondary,
      add1,
      add2,
      add3,
      mood: '#FFFFFF',
      safeMode: true,
      platform: getDefaultPlatformColors(),
    },
    text: typography,
  });

const themes = {
  gather: theme('#182261', '#006AE1', '#8FD3D8', '#F4F4F4', '#FFFFFF'),
  serene: theme('#393C53', '#345A5E', '#FC6028', '#F0F5F6', '#FFFFFF'),
  twist: theme('#572370', '#9237A5', '#F0629C', '#FFFFFF', '#FEF6F0'),
  vigor: theme('#E65722', '#600000', '#FFDF3C', '#FCEFED', '#FFFFFF'),
  cordial: theme('#0B4F6C', '#D50000', '#6FD7E6', '#FDFAFF', '#D8E9EF'),
  capital: theme('#033636', '#007A7C', '#0AAA4B', '#FFFFFF', '#E5E5E5'),
  clean: theme('#273F69', '#041532', '#F7F7F7', '#FFFFFF', '#DDE2E6'),
  blocksTest: theme('#4A154B', '#E01E5A', '#F7F7F7', '#F4EDE4', '#DDE2E6'),
};

export type ThemeName = keyof typeof themes;

const getDefaultThemeName = (): ThemeName => 'gather';

/**
 * `Object.hasOwn` keeps inherited names out: `constructor` is no theme name and gives `gather`.
 */
const isThemeName = (name: unknown): name is ThemeName =>
  typeof name === 'string' && Object.hasOwn(themes, name);

/** Returns a new copy of the built-in theme with this name, or of the default theme if there is none. */
export const getDefaultTheme = (name?: unknown): ThemeDefinition =>
  copyDeep(themes[isThemeName(name) ? name : getDefaultThemeName()]);

/**
 * `Object.keys` is typed as plain strings, hence the cast. The names come in the order of the
 * table above.
 */
export const getThemeNames = (): ThemeName[] => Object.keys(themes) as ThemeName[];
