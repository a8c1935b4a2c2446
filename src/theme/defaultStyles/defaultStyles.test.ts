/*
 * Checks the default styles after a runtime configuration has resolved their references, for the
 * built-in themes and for two extreme brands. `unfitSlots` walks the declared and the resolved
 * tables side by side; the other tests pin single colors.
 */
import type { AppConfig } from '../appConfig';
import { getDefaultTheme, getThemeNames } from '../builtInThemes';
import { isRecord } from '../records';
import { getRuntimeConfig } from '../runtimeConfig';
import { isColor } from '../tokens/color';
import { getDefaultStyles } from '.';

const withBrand = (primary: string, secondary: string) => {
  const theme = getDefaultTheme('clean');
  return { theme: { ...theme, colors: { ...theme.colors, primary, secondary } } };
};

/** Compares declared style tables with resolved ones, and returns the slots whose resolved value is invalid. */
function unfitSlots(declared: unknown, resolved: unknown, slot = 'styles'): string[] {
  if (!isRecord(declared)) {
    // A plain string counts as a color if its slot's name ends in "color", as in `borderColor:
    // 'transparent'`; other plain values pass unchecked.
    const isUnfit = /color$/i.test(slot) && typeof declared === 'string' && !isColor(resolved);
    return isUnfit ? [slot] : [];
  }
  // `type` and `key` describe the reference itself, so what remains are nested slots or the
  // overrides of a text style.
  const { type, key, ...members } = declared;
  if (type === 'color') return isColor(resolved) ? [] : [slot];
  if (type === 'platform') return ['number', 'string'].includes(typeof resolved) ? [] : [slot];
  // A `type` left in the resolved value means that the reference was never replaced.
  if (!isRecord(resolved) || 'type' in resolved) return [slot];
  if (type === 'textStyle' && !(resolved.fontSize && resolved.fontFamily)) return [slot];
  return Object.entries(members).flatMap(([name, member]) =>
    unfitSlots(member, resolved[name], `${slot}.${name}`),
  );
}

test.each<[string, AppConfig]>([
  ...getThemeNames().map((name): [string, AppConfig] => [name, { themeTemplate: name }]),
  ['a light brand', withBrand('#FFE066', '#F4F4F4')],
  ['a dark brand', withBrand('#0B0B12', '#000000')],
])('every style has a valid value with %s', (_, config) => {
  // Comparing with an empty list makes a failure print the paths of the bad slots.
  expect(unfitSlots(getDefaultStyles(), getRuntimeConfig(config).defaultStyles)).toEqual([]);
});

test('text is readable on its background', () => {
  const light = getRuntimeConfig(withBrand('#FFE066', '#F4F4F4')).defaultStyles;
  expect(light.navigation.header.titleText.color).toBe('#000000');
  expect(light.screens.login.base.title.color).toBe('#000000');
  const dark = getRuntimeConfig(withBrand('#0B0B12', '#000000')).defaultStyles;
  expect(dark.navigation.header.titleText.color).toBe('#FFFFFF');
  expect(dark.lists.discussions.sectionHeaderFirst.text.color).toBe('#FFFFFF');
});

test('colors are translucent, opaque or grey as declared', () => {
  const { snackBars, lists, screens, stickers } = getRuntimeConfig({ themeTemplate: 'vigor' }).defaultStyles;
  // The suffix `cc` is 204 of 255, an opacity of 80%.
  expect(snackBars.toast.container.backgroundColor).toBe('#1A2026cc');
  expect(lists.videoCardList.paginationDots.dot.active.backgroundColor).toBe('#FFFFFF');
  expect(screens.contactDetail.form.socialMediaUrlInput.input.backgroundColor).toBe('#1A202600');
  // Three equal pairs of digits, as in #7f7f7f, make a grey.
  expect(stickers.default.foregroundSaturate.tintColor).toMatch(/^#(..)\1\1$/);
});

test("colors that reference the header's background follow an override of it", () => {
  const backgroundColor = { type: 'color', value: '#FFE066' };
  const { styles, defaultStyles } = getRuntimeConfig({
    styles: {
      EventGuideBefore: {
        navigation: {
          type: 'override',
          ref: 'defaultStyles.navigation',
          overrides: { header: { background: { backgroundColor } } },
        },
      },
    },
  });
  const navigation = styles.EventGuideBefore?.navigation;
  expect(navigation?.eventGuideHeader.curtain.backgroundColor).toBe('#FFE066');
  expect(navigation?.animatedHeader.container.backgroundColor).toBe('#FFE066');
  // The light override turns the title dark here, while the defaults below keep white: an override
  // stays within its own screen.
  expect(navigation?.header.titleText.color).toBe('#1A2026');
  expect(defaultStyles.navigation.header.titleText.color).toBe('#FFFFFF');
});
