import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { MenuList } from './MenuList';

test('pressing a row’s trailing icon does not press the row', () => {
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
