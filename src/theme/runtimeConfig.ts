import type { AppConfig, AppConfigSettings } from './appConfig';
import { applyResolvers, type UnresolvedReferenceError } from './applyResolvers';
import type { AppTheme, BlockThemes, ThemeDefinition } from './appTheme';
import { buildAppThemes } from './buildAppThemes';
import { getDefaultTheme } from './builtInThemes';
import { type DefaultStyles, getDefaultStyles } from './defaultStyles';
import { migrateConfig } from './migrateConfig';
import { asRecord, copyDeep, getOwnProperty, isRecord, type PlainRecord, safeEntries } from './records';
import { typography } from './typography';

/**
 * Style tables by style override key or route name. For any other name, the object from `withFallback` returns the
 * default tables.
 */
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

/** Sets the variant of the bottom tab bar in the style tables. */
function applySettings<Tables extends object>(settings: AppConfigSettings, defaultStyles: Tables): Tables {
  const navigation = asRecord(getOwnProperty(defaultStyles, 'navigation'));
  const bottom = asRecord(navigation.bottom);
  const isKnownMode = isRecord(getOwnProperty(bottom, String(settings.bottomNavMode)));
  const mode = isKnownMode ? settings.bottomNavMode : DEFAULT_BOTTOM_MODE;
  return { ...defaultStyles, navigation: { ...navigation, bottom: { ...bottom, mode } } };
}

/** Adds text styles that the stored theme lacks, for example because it is from an older version. */
function completeTheme(theme: PlainRecord): ThemeDefinition {
  const text = { ...copyDeep(typography), ...recordsIn(asRecord(theme.text)) };
  return { ...theme, colors: asRecord(theme.colors), text } as unknown as ThemeDefinition;
}

/**
 * Returns the default value for the slot of an unresolved override. Whole tables have none here, since `withFallback`
 * replaces them later.
 */
function defaultFor([table, , ...slot]: string[], defaultStyles: unknown): unknown {
  if (table !== 'styles' || slot.length < 2) return undefined;
  return copyDeep(slot.reduce(getOwnProperty, defaultStyles));
}

/** Adds the default tables that an entry lacks. A table in an entry is used as it is, without merging. */
function withFallback(styles: PlainRecord, defaultStyles: DefaultStyles): StyleOverrides {
  const entries = Object.fromEntries(
    Object.entries(recordsIn(styles)).map(([key, entry]) => [
      key,
      { ...defaultStyles, ...recordsIn(entry as PlainRecord) },
    ]),
  );
  return new Proxy(entries, {
    get: (target, key) =>
      // These keys are read to find out the type of an object, for example by `await` and `JSON.stringify`.
      typeof key === 'symbol' || key in Object.prototype || key === 'then' || key === 'toJSON'
        ? Reflect.get(target, key)
        : (target[key] ?? defaultStyles),
  });
}

/**
 * Creates the configuration that screens use from a stored one, or a default configuration without one. If a style
 * reference can't be resolved, throws an error. With `reportUnresolved`, reports it and uses the default style
 * instead.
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
