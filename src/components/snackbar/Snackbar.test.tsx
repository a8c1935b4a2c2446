/*
 * Renders a snackbar and checks when it reports its end: after its time, on a press, or once
 * hidden. Fake timers replace the clock, so time moves only when a test advances it, inside `act`,
 * which also applies the resulting state updates. The mock `onDismiss` is shared, so its calls are
 * cleared before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type Ref, useImperativeHandle, useState } from 'react';
import * as accessibility from '@/platform/device/accessibility';
import { StylesProvider, ThemeProvider } from '@/theme';
import { Snackbar, type SnackbarProps } from './Snackbar';

const onDismiss = jest.fn();

const snackbar = (props: Partial<SnackbarProps> = {}) => (
  <ThemeProvider>
    <StylesProvider>
      <Snackbar visible title="Saved" onDismiss={onDismiss} {...props} />
    </StylesProvider>
  </ThemeProvider>
);

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  onDismiss.mockClear();
});

afterEach(() => jest.restoreAllMocks());

test.each<[SnackbarProps['duration'], number]>([
  ['short', 4000],
  [undefined, 6000],
  [2500, 2500],
])('with duration %s, a snackbar disappears after %s ms, even if it rerenders', (duration, stay) => {
  render(snackbar({ duration }));
  pass(stay - 100);
  // The new body remounts the view, but the timer belongs to the hook and keeps running. For
  // `short`, 3900 ms have passed here and 4400 at the end, enough for 200 + 4000 + 100.
  screen.rerender(snackbar({ duration, body: 'In your schedule' }));
  expect(onDismiss).not.toHaveBeenCalled();
  pass(500);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('with a screen reader, even if that is detected late, a snackbar stays until it is pressed', async () => {
  let reportScreenReader: (isOn: boolean) => void = () => undefined;
  jest.spyOn(accessibility, 'isScreenReaderOn').mockReturnValue(
    new Promise((resolve) => {
      reportScreenReader = resolve;
    }),
  );
  render(snackbar({ duration: 'short' }));
  pass(3000);
  // The timer is already running at this point. It must check for the screen reader again when it
  // fires.
  await act(async () => reportScreenReader(true));
  pass(60_000);
  expect(onDismiss).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: /Saved/ }));
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('a press on the action calls its handler and then dismisses the snackbar', () => {
  const calls: string[] = [];
  onDismiss.mockImplementationOnce(() => calls.push('dismiss'));
  render(snackbar({ action: { label: 'Undo', onPress: () => calls.push('undo') }, duration: 'infinite' }));
  fireEvent.press(screen.getByRole('button', { name: 'Undo' }));
  expect(calls).toEqual(['undo', 'dismiss']);
});

test('a hidden snackbar calls `onDismiss`', () => {
  render(snackbar({ visible: false }));
  // Longer than the fade-out of 100 ms, after which the hidden snackbar reports.
  pass(200);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

function Owner({ ref }: { ref: Ref<() => void> }) {
  const [hasFailed, setHasFailed] = useState(false);
  useImperativeHandle(ref, () => () => setHasFailed(true));
  return snackbar({ visible: hasFailed, onDismiss: () => setHasFailed(false) });
}

test('a hidden snackbar that is just about to show does not call `onDismiss`', () => {
  const fail = createRef<() => void>();
  render(<Owner ref={fail} />);
  // Both steps share one `act`, so the fade-out ends before the owner has rendered its new state.
  // A dismissal at that moment would reset `hasFailed`, and the text would never show.
  act(() => {
    fail.current?.();
    jest.advanceTimersByTime(200);
  });
  expect(screen.getByText('Saved')).toBeTruthy();
});
