import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { BottomSheetModal } from './BottomSheetModal';

const menuItems = [
  { id: 'message', text: 'Message' },
  { id: 'remove', text: 'Remove' },
];

test.each([
  [['Remove', 'Message'], [[menuItems[1]]]],
  [['Cancel', 'Remove'], []],
])('after presses on %j, `onSelect` gets %j once the sheet has closed', async (presses, reported) => {
  const onSelect = jest.fn();
  await renderWithTheme(<BottomSheetModal menuItems={menuItems} onSelect={onSelect} />);
  fireEvent.press(screen.getByTestId('bottom-sheet-modal-menu'));
  for (const text of presses) fireEvent.press(screen.getByText(text));
  expect(onSelect).not.toHaveBeenCalled();
  await waitFor(() => expect(screen.queryByText('Cancel')).not.toBeOnTheScreen());
  expect(onSelect.mock.calls).toEqual(reported);
});

test('the sheet closes when a notification opens another screen', async () => {
  let leave: () => void = jest.fn();
  const navigation = {
    addListener: (_: string, listener: () => void) => {
      leave = listener;
      return jest.fn();
    },
  } as unknown as ContextType<typeof NavigationContext>;
  await renderWithTheme(
    <NavigationContext value={navigation}>
      <BottomSheetModal menuItems={menuItems} onSelect={jest.fn()} />
    </NavigationContext>,
  );
  fireEvent.press(screen.getByTestId('bottom-sheet-modal-menu'));
  expect(screen.getByText('Cancel')).toBeOnTheScreen();
  await act(async () => leave());
  expect(screen.queryByText('Cancel')).not.toBeOnTheScreen();
});
