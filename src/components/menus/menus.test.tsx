import { NavigationContext } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { getRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { DropDownMenu } from './DropDownMenu';
import { SortMenuComponent } from './SortMenu';

const menuItems = [
  { key: 'name', label: 'Name' },
  { key: 'time', label: 'Time' },
  { key: 'place', label: 'Place', disabled: true },
];

test('a sort menu goes back only once, even after several presses', () => {
  const goBack = jest.fn();
  const navigation = { goBack, isFocused: () => true, addListener: () => () => undefined };
  const onSort = jest.fn();
  renderWithTheme(
    <NavigationContext value={navigation as unknown as ComponentProps<typeof NavigationContext>['value']}>
      <SortMenuComponent sortMenuItems={menuItems} selectedItem="name" onSort={onSort} testID="speakers" />
    </NavigationContext>,
  );
  expect(screen.getByText('Sort by')).toBeTruthy();
  expect(screen.getByRole('button', { selected: true })).toHaveAccessibleName('Name');
  fireEvent.press(screen.getByText('Place'));
  expect(onSort).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId('speakers-sort-menu-menuitems-time'));
  fireEvent.press(screen.getByText('Name'));
  fireEvent.press(screen.getByTestId('speakers-sort-menu-footer'));
  expect(onSort.mock.calls).toEqual([[menuItems[1]], [menuItems[0]]]);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test.each([
  ['#1A2026', '#FFFFFF'],
  ['#FFE000', '#1A2026'],
])('if the screen’s header is %s, the texts of its drop-down menu are %s', (backgroundColor, color) => {
  const config = getRuntimeConfig({
    styles: { Speakers: { navigation: { header: { background: { backgroundColor } } } } },
  });
  renderWithTheme(
    <RuntimeConfigProvider config={config}>
      <DropDownMenu
        styleOverrideKey="Speakers"
        title="Sort by"
        menuItems={menuItems}
        onSelectOption={() => undefined}
        onCloseMenu={() => undefined}
      />
    </RuntimeConfigProvider>,
  );
  for (const text of ['Sort by', 'Name']) {
    expect(StyleSheet.flatten(screen.getByText(text).props.style).color).toBe(color);
  }
});
