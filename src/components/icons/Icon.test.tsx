/*
 * Renders icons inside a `StylesProvider` and reads the size from the flattened style of the view
 * with the test ID. Together the tests pin down which size wins: the icon's own style, then the
 * provider's styles, then the default.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getRuntimeConfig, StylesProvider } from '@/theme';
import { Icon, type IconName } from './Icon';

const sizeOf = (testID: string) => {
  const { width, height } = StyleSheet.flatten(screen.getByTestId(testID).props.style);
  return [width, height];
};

// The word after the last underscore picks the size, so `session_marker` looks up "marker". A word
// without an entry in the styles leaves 24 by 24.
test.each<[IconName, number]>([
  ['search_medium', 24],
  ['info_small', 13],
  ['settings_large', 28],
  ['session_marker', 24],
])('the icon %s is %s points wide and high', (name, size) => {
  render(
    <StylesProvider>
      <Icon name={name} testID="icon" />
    </StylesProvider>,
  );
  expect(sizeOf('icon')).toEqual([size, size]);
});

test('an icon has the size from the screen’s styles, unless its own style sets another', () => {
  const { styles } = getRuntimeConfig({
    styles: { undefined: { icons: { medium: { width: 30, height: 30 } } } },
  });
  render(
    <StylesProvider styles={styles}>
      <Icon name="search_medium" testID="of the screen" />
      <Icon name="search_medium" testID="own" style={{ width: 40, height: 41 }} />
    </StylesProvider>,
  );
  expect(sizeOf('of the screen')).toEqual([30, 30]);
  expect(sizeOf('own')).toEqual([40, 41]);
});
