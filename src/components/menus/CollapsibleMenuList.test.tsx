import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { CollapsibleMenuList } from './CollapsibleMenuList';

test('screen readers reach the rows of a collapsible menu only while it is expanded', () => {
  renderWithTheme(
    <CollapsibleMenuList listTitle="Travel" defaultCollapsed data={[{ id: '1', text: 'Hotels' }]} />,
  );
  expect(screen.queryByRole('button', { name: 'Hotels' })).toBeNull();
  fireEvent.press(screen.getByText('Travel'));
  expect(screen.getByRole('button', { name: 'Hotels' })).toBeTruthy();
});
