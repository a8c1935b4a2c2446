/*
 * Checks that the hook yields no block themes while a palette color is an empty string, and that a
 * rerender with the full theme lists them under the same keys, in the same order, as
 * `buildAppThemes`.
 */
import { renderHook } from '@testing-library/react-native';
import { buildAppThemes } from './buildAppThemes';
import { defaultRuntimeConfig } from './runtimeConfig';
import { useGenerateBlockThemeColors } from './useGenerateBlockThemeColors';

test('the list of block themes is empty until the palette is complete', () => {
  const { defaultTheme: theme, blockThemes } = buildAppThemes(defaultRuntimeConfig.theme);
  const { result, rerender } = renderHook(useGenerateBlockThemeColors, {
    initialProps: { ...theme, colors: { ...theme.colors, secondary: '' } },
  });
  expect(result.current).toEqual([]);
  rerender(theme);
  expect(result.current.map(({ blockColorKey }) => blockColorKey)).toEqual(Object.keys(blockThemes));
});
