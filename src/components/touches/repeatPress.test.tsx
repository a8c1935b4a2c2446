import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ConfirmationModal } from '../modals/ConfirmationModal';
import { CaptureTouchesProvider } from './CaptureTouchesProvider';

interface Touches {
  after: number;
  aside: number;
  presses: number;
  dragged?: number;
  isMissed?: boolean;
}

test.each<[string, Touches, boolean]>([
  [
    'ignores the second press of a double press that has opened the dialog',
    { after: 400, aside: 10, presses: 1 },
    false,
  ],
  ['accepts a press after the user has had time to read', { after: 700, aside: 0, presses: 1 }, true],
  ['accepts a quick press elsewhere on the screen', { after: 300, aside: 80, presses: 1 }, true],
  [
    'accepts a press right after one that has missed it',
    { after: 300, aside: 10, presses: 1, isMissed: true },
    true,
  ],
  ['accepts a press right after scrolling', { after: 300, aside: 0, presses: 1, dragged: 100 }, true],
  ['ignores the third press of a triple press', { after: 300, aside: 0, presses: 2 }, false],
  ['accepts the fourth press in a row', { after: 300, aside: 0, presses: 3 }, true],
])('an option %s', (_, { after, aside, presses, dragged = 0, isMissed = false }, isAnswered) => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  renderWithTheme(
    <CaptureTouchesProvider>
      <ConfirmationModal headerText="Delete message?" options={[{ label: 'Delete', onPress }]} />
    </CaptureTouchesProvider>,
  );
  const option = screen.getByRole('button', { name: 'Delete' });
  // Called directly, since `fireEvent` would also ask the screen whether it takes the touch.
  const { onStartShouldSetResponder, onTouchStart, onTouchEnd } = screen.root.props;
  const at = (pageX: number, pageY = 500) => ({ nativeEvent: { changedTouches: [{ pageX, pageY }] } });
  const touch = (pageX: number) => act(() => onTouchStart(at(pageX)));
  // A touch elsewhere, so that the touches of the previous test don't count.
  touch(0);
  if (isMissed) onStartShouldSetResponder();
  touch(200);
  onTouchEnd(at(200, 500 - dragged));
  for (let count = 0; count < presses; count += 1) {
    jest.advanceTimersByTime(after);
    touch(200 + aside);
    fireEvent.press(option);
  }
  expect(onPress).toHaveBeenCalledTimes(isAnswered ? 1 : 0);
  jest.useRealTimers();
});
