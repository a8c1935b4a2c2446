import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { MenuListSelectItem } from './MenuListSelectItem';

test.each([
  [false, 2],
  [true, 0],
])('with `disabled` set to %s, row and check box call `onPress` %i times', (disabled, presses) => {
  const onPress = jest.fn();
  renderWithTheme(<MenuListSelectItem item={{ id: '1', text: 'Keynotes', disabled, onPress }} />);
  for (const target of screen.getAllByRole('checkbox')) fireEvent.press(target);
  expect(onPress).toHaveBeenCalledTimes(presses);
});
