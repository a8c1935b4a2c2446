import { screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { MenuListParentItem } from './MenuListParentItem';

test('screen readers announce the selected options of a submenu on the row that opens it', () => {
  const subMenuItems = ['Public life', 'Homes'];
  renderWithTheme(
    <MenuListParentItem item={{ id: '1', text: 'Category', subMenuItems, onPress: jest.fn() }} />,
  );
  const value = { text: 'Public life, Homes' };
  expect(screen.getByRole('button', { name: 'Category', value })).toBeOnTheScreen();
});
