import type { AppConfig, AppConfigSettings } from './appConfig';
import { applyResolvers, type UnresolvedReferenceError } from './applyResolvers';
import type { AppTheme, BlockThemes, ThemeDefinition } from './appTheme';
import { buildAppThemes } from './buildAppThemes';
import { getDefaultTheme } from './builtInThemes';
import { type DefaultStyles, getDefaultStyles } from './defaultStyles';
import { migrateConfig } from './migrateConfig';
import { asRecord, copyDeep, getOwnProperty, isRecord, type PlainRecord, safeEntries } from './records';
import { typography } from './typography';

/** Style tables by style-override key or route name. Every other name reads as the default tables. */
export type StyleOverrides = Record<string, DefaultStyles>;

export interface RuntimeConfig {
  theme: AppTheme;
  blockThemes: BlockThemes;
  defaultStyles: DefaultStyles;
  styles: StyleOverrides;
  settings?: AppConfigSettings;
  [member: string]: unknown;
}

const DEFAULT_BOTTOM_MODE = 'primaryAsBackground';

const recordsIn = (record: PlainRecord): PlainRecord =>
  Object.fromEntries(safeEntries(record).filter(([, member]) => isRecord(member)));

const getStyleOverrides = (): PlainRecord => ({});

/** Sets which of its looks the bottom tab bar takes. */
function applySettings<Tables extends object>(settings: AppConfigSettings, defaultStyles: Tables): Tables {
  const navigation = asRecord(getOwnProperty(defaultStyles, 'navigation'));
  const bottom = asRecord(navigation.bottom);
  const isKnownMode = isRecord(getOwnProperty(bottom, String(settings.bottomNavMode)));
  const mode = isKnownMode ? settings.bottomNavMode : DEFAULT_BOTTOM_MODE;
  return { ...defaultStyles, navigation: { ...navigation, bottom: { ...bottom, mode } } };
}

/** A stored theme may lack what older versions didn't have. */
function completeTheme(theme: PlainRecord): ThemeDefinition {
  const text = { ...copyDeep(typography), ...recordsIn(asRecord(theme.text)) };
  return { ...theme, colors: asRecord(theme.colors), text } as unknown as ThemeDefinition;
}

/** The default tables' value for a slot of an override. Whole families and entries fall back when read. */
function defaultFor([table, , ...slot]: string[], defaultStyles: unknown): unknown {
  if (table !== 'styles' || slot.length < 2) return undefined;
  return copyDeep(slot.reduce(getOwnProperty, defaultStyles));
}

/** Completes every entry with the default families. A family that an entry has is used as it is. */
function withFallback(styles: PlainRecord, defaultStyles: DefaultStyles): StyleOverrides {
  const entries = Object.fromEntries(
    Object.entries(recordsIn(styles)).map(([key, entry]) => [
      key,
      { ...defaultStyles, ...recordsIn(entry as PlainRecord) },
    ]),
  );
  return new Proxy(entries, {
    get: (target, key) =>
      // Whoever asks for these wants to know what kind of object this is.
      typeof key === 'symbol' || key in Object.prototype || key === 'then' || key === 'toJSON'
        ? Reflect.get(target, key)
        : (target[key] ?? defaultStyles),
  });
}

/**
 * Turns a stored app configuration, or none, into what the screens read. Throws when a style reference can't
 * be resolved; with `reportUnresolved`, its slot falls back to the default look instead.
 */
export function getRuntimeConfig(
  config?: AppConfig | null,
  reportUnresolved?: (error: UnresolvedReferenceError) => void,
): RuntimeConfig {
  const copy = copyDeep(config ?? {});
  const stored: AppConfig = copy.theme ? migrateConfig(copy) : copy;
  const { themeTemplate = 'clean' } = stored;
  const theme = isRecord(stored.theme) ? completeTheme(stored.theme) : getDefaultTheme(themeTemplate);
  const settings = isRecord(stored.settings) ? stored.settings : undefined;
  const tables = { ...getDefaultStyles(), ...recordsIn(asRecord(stored.defaultStyles)) };
  const defaultStyles = settings ? applySettings(settings, tables) : tables;
  const styles = isRecord(stored.styles) ? stored.styles : getStyleOverrides();

  const { defaultTheme, blockThemes } = buildAppThemes(theme);
  const working = {
    ...stored,
    theme: { ...theme, colors: { ...defaultTheme.colors } },
    blockThemes,
    defaultStyles,
    styles,
    settings,
  };
  applyResolvers(
    working,
    reportUnresolved &&
      ((error) => {
        reportUnresolved(error);
        return defaultFor(error.slot, defaultStyles);
      }),
  );

  const resolved = working as unknown as RuntimeConfig;
  return { ...resolved, styles: withFallback(asRecord(working.styles), resolved.defaultStyles) };
}

export const defaultRuntimeConfig = getRuntimeConfig();
