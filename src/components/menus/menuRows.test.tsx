import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { CollapsibleMenuList } from './CollapsibleMenuList';
import { MenuList } from './MenuList';
import { MenuListParentItem } from './MenuListParentItem';
import { MenuListSelectItem } from './MenuListSelectItem';

test('a row and its trailing icon each report their own press', () => {
  const onPress = jest.fn();
  const trailingIconOnPress = jest.fn();
  renderWithTheme(
    <MenuList
      data={[
        { id: '1', text: 'Slides', data: 'slides.pdf', trailingIcon: 'download_medium', trailingIconOnPress },
      ]}
      onPress={onPress}
    />,
  );
  fireEvent.press(screen.getByTestId('menu-list-item-trailing-icon'));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Slides' }));
  expect([onPress.mock.calls, trailingIconOnPress.mock.calls]).toEqual([[['slides.pdf']], [['slides.pdf']]]);
});

test('screen readers reach the rows of a group only while it is open', () => {
  renderWithTheme(
    <CollapsibleMenuList listTitle="Travel" defaultCollapsed data={[{ id: '1', text: 'Hotels' }]} />,
  );
  expect(screen.queryByRole('button', { name: 'Hotels' })).toBeNull();
  fireEvent.press(screen.getByText('Travel'));
  expect(screen.getByRole('button', { name: 'Hotels' })).toBeTruthy();
});

test.each([
  [false, 2],
  [true, 0],
])('a choice with disabled %s counts %i presses of its row and box', (disabled, presses) => {
  const onPress = jest.fn();
  renderWithTheme(<MenuListSelectItem item={{ id: '1', text: 'Keynotes', disabled, onPress }} />);
  for (const target of screen.getAllByRole('checkbox')) fireEvent.press(target);
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('a row that leads to a sub-menu also says what is chosen there', () => {
  const subMenuItems = ['Public life', 'Homes'];
  renderWithTheme(
    <MenuListParentItem item={{ id: '1', text: 'Category', subMenuItems, onPress: jest.fn() }} />,
  );
  const value = { text: 'Public life, Homes' };
  expect(screen.getByRole('button', { name: 'Category', value })).toBeOnTheScreen();
});
