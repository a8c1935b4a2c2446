/*
 * Runs `getRuntimeConfig` as a whole, from missing and valid configurations to malformed ones, and
 * checks the themes and style tables that come out. Results are compared either with fixed colors
 * or with those of a call without a configuration. Where a table must fall back to the default,
 * `toBe` demands the same object, not just an equal copy.
 */
import type { AppConfig } from './appConfig';
import { getDefaultTheme } from './builtInThemes';
import { isReadable } from './colors';
import { getEventConfig } from './eventConfig';
import { getRuntimeConfig } from './runtimeConfig';

/**
 * Makes the comparison independent of the case of hex digits. Flags such as `baseIsWhite` and
 * nested records pass through as they are.
 */
const upperCase = (colors: object) =>
  Object.fromEntries(
    Object.entries(colors).map(([name, color]) => [
      name,
      typeof color === 'string' ? color.toUpperCase() : color,
    ]),
  );

test('without a stored configuration, the theme is "clean"', () => {
  const { theme, blockThemes, defaultStyles, styles, settings } = getRuntimeConfig();

  expect(upperCase(theme.colors)).toMatchObject({
    primary: '#273F69',
    base: '#FFFFFF',
    baseIsWhite: true,
    baseIsCloseToWhite: true,
    fontBase: '#000000',
    action: '#041532',
  });
  expect(theme.colors.platform.onLight).toBe('#1A2026');
  // The last two digits of an eight-digit color are its opacity: 99 is 153 of 255, or 0.6, and 66
  // is 102 of 255, or 0.4.
  expect(upperCase(blockThemes.primary.colors)).toMatchObject({
    base: '#273F69',
    baseIsDark: true,
    fontBase: '#FFFFFF',
    action: '#FFFFFF',
    fontSoft: '#FFFFFF99',
    fontDisabled: '#FFFFFF66',
  });
  expect(blockThemes.mood).toEqual(theme);
  expect(theme.text.h1.fontFamily).toBe('Roboto');
  expect(settings).toBeUndefined();
  // No entry has this name, so the proxy around `styles` answers with the default tables
  // themselves.
  expect(styles.AnyScreen).toBe(defaultStyles);
  expect(defaultStyles.badges.notificationBadge.badge.backgroundColor).toBe('#D11F19');
  expect(defaultStyles.badges.notificationBadge.badgeText.color).toBe('#FFFFFF');
});

test('an event without a theme and a template has the default theme', () => {
  // Null doesn't trigger a destructuring default, such as the one for `themeTemplate` in
  // `getRuntimeConfig`, so it needs a case of its own.
  const { theme } = getEventConfig({ theme: null, themeTemplate: null, styles: null, settings: {} });
  expect(theme).toEqual(getRuntimeConfig().theme);
});

test.each(['#FFD54F', '#7FDBCA', '#006AE1'])('buttons in the color %s are readable', (secondary) => {
  const { colors } = getDefaultTheme('clean');
  const { blockThemes } = getRuntimeConfig({ theme: { colors: { ...colors, secondary, safeMode: false } } });
  for (const block of Object.values(blockThemes)) {
    expect(isReadable(block.colors.fontActionContained, block.colors.action)).toBe(true);
  }
});

test('stored themes are migrated, but not built-in ones', () => {
  // A configuration with a `theme` is migrated, here from version 0, and the last step sets
  // `onLight` to black. The steps also create the `settings` that this input lacks.
  const stored = getRuntimeConfig({ theme: getDefaultTheme('clean') });
  expect(stored.theme.colors.platform.onLight).toBe('#000000');
  expect(stored.settings?.moreTab?.showAboutInfo).toBe(true);
  // Without a `theme`, no migration runs, so the built-in `onLight` stays.
  const builtIn = getRuntimeConfig({ themeTemplate: 'serene', settings: {} });
  expect(builtIn.theme.colors).toMatchObject({ primary: '#393C53', platform: { onLight: '#1A2026' } });
  // Case matters in template names: 'clean' has the primary color '#273F69' instead.
  expect(getRuntimeConfig({ themeTemplate: 'Clean' }).theme.colors.primary).toBe('#182261');
});

test('an entry gets the default tables that it lacks, and keeps its own unchanged', () => {
  const icons = { small: { height: 1 } };
  // The text 'undefined' isn't a record, so it is dropped and the default badges take its place.
  const { styles, defaultStyles } = getRuntimeConfig({
    styles: { SessionDetail: { icons, badges: 'undefined' } },
  });
  expect(styles.SessionDetail?.icons).toEqual(icons);
  expect(styles.SessionDetail?.badges).toBe(defaultStyles.badges);
  expect(styles.MeScreen).toBe(defaultStyles);
});

const red = { type: 'color', value: '#FF0000' };
const broken = { type: 'color', ref: 'theme.colors.gone' };
/**
 * Builds an override that copies the default badges and changes one color in them, which may
 * itself be a reference.
 */
const badge = (backgroundColor: unknown) => ({
  type: 'override',
  ref: 'defaultStyles.badges',
  overrides: { notificationBadge: { badge: { backgroundColor } } },
});

test('an invalid reference affects only its own slot', () => {
  const unresolved: string[] = [];
  // A has a broken reference in place of a whole table, B one deep inside an override. The
  // callback is needed, since without it an unresolved reference throws.
  const { styles } = getRuntimeConfig(
    { styles: { A: { badges: badge(red), icons: broken }, B: { badges: badge(broken) } } },
    ({ slot }) => unresolved.push(slot.join('.')),
  );
  expect(styles.A?.badges.notificationBadge.badge.backgroundColor).toBe('#FF0000');
  // `defaultFor` returns undefined for a whole table, and `withFallback` then fills in the default
  // icons.
  expect(styles.A?.icons.small.height).toBe(13);
  // Here the slot reaches down to a single property, so `defaultFor` looks up the same path in the
  // default styles. The width comes from the copied table.
  expect(styles.B?.badges.notificationBadge.badge).toMatchObject({ backgroundColor: '#D11F19', width: 20 });
  expect(unresolved).toEqual(['styles.A.icons', 'styles.B.badges.notificationBadge.badge.backgroundColor']);
});

// The last case needs `JSON.parse`, which creates an own property named `__proto__`. In an object
// literal, that key would set the prototype instead.
test.each<[string, AppConfig]>([
  ['a theme without colors', { theme: {} }],
  ['a theme that is text', { theme: 'blue' }],
  [
    'colors of the wrong kind',
    { theme: { colors: { primary: null, add2: 'blurple', mood: {}, platform: 5 } } },
  ],
  ['text styles of the wrong kind', { theme: { text: { h1: null, body2: 'big' } } }],
  ['tables of the wrong kind', { styles: [7], defaultStyles: { badges: null }, settings: 'none' }],
  ['entries of the wrong kind', { styles: { A: null, B: 3, C: { badges: 4 } } }],
  ['an unknown bottom bar', { settings: { bottomNavMode: 'constructor' } }],
  [
    'a prototype among the keys',
    JSON.parse('{"styles":{"__proto__":{"badges":{}}},"theme":{"__proto__":{"text":1}}}'),
  ],
])('the configuration is complete despite %s', (_, config) => {
  const { theme, styles, defaultStyles } = getRuntimeConfig(config);
  const complete = getRuntimeConfig();
  expect(Object.values(upperCase(theme.colors))).not.toContain(undefined);
  // `onLight` depends on the case: black if there was a `theme` to migrate, or else the built-in
  // color.
  expect(theme.colors.platform).toEqual({ ...complete.theme.colors.platform, onLight: expect.any(String) });
  expect(theme.text).toEqual(complete.theme.text);
  for (const key of ['A', 'B', 'C']) expect(styles[key]?.badges).toBe(defaultStyles.badges);
  expect(defaultStyles.badges.notificationBadge.badge.width).toBe(20);
  // Would fail if merging had written through `__proto__`, since every object would then inherit
  // `badges`.
  expect(({} as { badges?: unknown }).badges).toBeUndefined();
});

test('the stored configuration is not changed', () => {
  // `Object.freeze` affects only one level, hence the recursion. Module code is strict, so a write
  // to a frozen object throws and fails the test.
  const freeze = (value: unknown): void => {
    if (typeof value !== 'object' || value === null) return;
    Object.values(value).forEach(freeze);
    Object.freeze(value);
  };
  const stored = { theme: getDefaultTheme('vigor'), styles: { A: { badges: badge(red) } }, settings: {} };
  freeze(stored);
  expect(() => getRuntimeConfig(stored)).not.toThrow();
});
