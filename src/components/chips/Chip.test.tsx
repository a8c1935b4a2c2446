/*
 * Checks which presses reach which handler of a chip with an icon after its text, both selected
 * and unselected.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { Chip } from './Chip';

test.each([
  ['is part of the chip', false, 1],
  ['is a button of its own on a selected chip', true, 2],
])('the icon after the text %s', (_, selected, buttons) => {
  const onPress = jest.fn();
  const onIconPress = jest.fn();
  renderWithTheme(
    <Chip
      text="Today"
      icon="close_small"
      selected={selected}
      onPress={onPress}
      onIconPress={onIconPress}
      iconAccessibilityLabel="Remove Today"
    />,
  );
  expect(screen.getAllByRole('button')).toHaveLength(buttons);
  fireEvent.press(screen.getByRole('button', { name: 'Today' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onIconPress).not.toHaveBeenCalled();
  // An unselected chip has no separate icon button to press, so its icon handler must stay
  // uncalled.
  if (selected) fireEvent.press(screen.getByRole('button', { name: 'Remove Today' }));
  expect(onIconPress).toHaveBeenCalledTimes(selected ? 1 : 0);
});
