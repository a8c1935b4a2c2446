/*
 * Runs small style tables through `applyResolvers` with the built-in `clean` theme and checks what
 * takes the place of each reference. `color` and `textOn` build the references, and `resolve` puts
 * them into a configuration and hands back that same object, because resolution happens in place.
 * No replacement callback is passed, so a reference without a value ends in an exception.
 */
import { applyResolvers, type UnresolvedConfig } from './applyResolvers';
import { getDefaultTheme } from './builtInThemes';
import type { PlainRecord } from './records';

const color = (ref: string, rest?: object) => ({ type: 'color', ref, ...rest });
const textOn = (ref: string, colorType = 'text') => ({ type: 'color', context: { ref, colorType } });

/**
 * `getDefaultTheme` returns a new copy on each call, so changes that one case makes to its theme
 * can't reach the next.
 */
function resolve(defaultStyles: PlainRecord, styles: PlainRecord = {}): UnresolvedConfig {
  const config = { theme: getDefaultTheme('clean'), defaultStyles, styles };
  applyResolvers(config);
  return config;
}

// Opacity 70 gives 0.7 × 255 = 178.5, rounded to 179, which is `b3` in hex. The override with
// value 0 makes sure that only null and undefined fall through to `ref`.
test.each([
  ['a theme color', color('theme.colors.platform.onLight', { opacity: 70 }), '#1A2026b3'],
  ['a value before a ref', color('theme.colors.primary', { value: '#ABCDEF' }), '#ABCDEF'],
  ['text on dark', textOn('theme.colors.platform.onLight'), '#FFFFFF'],
  ['error text on light', textOn('theme.colors.mood', 'error'), '#AD5900'],
  ['text on a later slot', textOn('defaultStyles.later'), '#FFFFFF'],
  ['text on a later slot that a value colors', textOn('defaultStyles.laterValue'), '#1A2026'],
  [
    'a value per system',
    { type: 'platform', ios: { value: 70 }, android: { value: 44 }, web: { value: 40 } },
    40,
  ],
  ['a system that has none', { type: 'platform', ios: { value: 70 } }, 70],
  ['an override that copies a value', { type: 'override', ref: 'theme.colors.primary' }, '#273F69'],
  ['an override by value', { type: 'override', value: 0, ref: 'defaultStyles.later' }, 0],
])('resolves %s', (_, slot, expected) => {
  // `slot` has to stay the first key below. Tables are walked in key order, so these two are still
  // unresolved references when `slot` looks up its background.
  const later = color('theme.colors.primary');
  const laterValue = { type: 'color', value: '#FFFFFF', ref: 'theme.colors.primary' };
  expect(resolve({ slot, later, laterValue }).defaultStyles).toMatchObject({ slot: expected });
});

test('properties of an entry replace those of its text style', () => {
  const title = {
    type: 'textStyle',
    key: 'body2',
    textAlign: 'center',
    color: color('theme.colors.primary'),
  };
  // `type` and `key` must be gone from the result. The color is already a plain string, because
  // colors are resolved before text styles.
  expect(resolve({ title }).defaultStyles).toEqual({
    title: {
      fontSize: 15,
      lineHeight: 20,
      fontWeight: '400',
      fontStyle: 'normal',
      textAlign: 'center',
      textDecorationLine: 'none',
      textShadowColor: 'white',
      fontFamily: 'Roboto',
      textTransform: 'none',
      color: '#273F69',
    },
  });
});

test('text colors in an overridden table follow its new background', () => {
  const buttons = {
    fab: { container: { backgroundColor: color('theme.colors.platform.onDark'), height: 40 } },
    label: { color: textOn('defaultStyles.buttons.fab.container.backgroundColor') },
  };
  const overrides = { fab: { container: { backgroundColor: color('theme.colors.primary') } } };
  // Overrides are resolved before colors. The copied label therefore first gets its reference
  // redirected to `styles.SessionDetail.buttons.fab.container.backgroundColor`, and then finds the
  // dark `#273F69` there instead of the white default.
  const override = { type: 'override', ref: 'defaultStyles.buttons', overrides };

  const { defaultStyles, styles } = resolve({ buttons }, { SessionDetail: { buttons: override } });

  // The default table keeps its dark label, since the override works on a deep copy.
  expect(defaultStyles).toMatchObject({ buttons: { label: { color: '#1A2026' } } });
  expect(styles).toEqual({
    SessionDetail: {
      buttons: {
        fab: { container: { backgroundColor: '#273F69', height: 40 } },
        label: { color: '#FFFFFF' },
      },
    },
  });
});

// Messages about a missing path end with the whole configuration as JSON, hence the open brace.
// `constructor` counts as missing because only own properties are read.
test.each([
  [
    color('theme.colors.accent.deep'),
    'theme.colors.accent.deep failed to resolve a value at element accent in {',
  ],
  [
    color('theme.constructor.name'),
    'theme.constructor.name failed to resolve a value at element constructor in {',
  ],
  [
    textOn('theme.colors.primary', 'border'),
    'could not resolve {"ref":"theme.colors.primary","colorType":"border"} in config',
  ],
  [{ type: 'color', value: 'blurple' }, 'could not resolve {"type":"color","value":"blurple"} in config'],
  [{ type: 'override' }, 'could not resolve {"type":"override"} in config'],
])('throws an error for %j', (slot, message) => {
  expect(() => resolve({ slot })).toThrow(message);
});
