import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, PropsWithChildren } from 'react';
import { ThemeProvider } from '@/theme';
import { usePullToRefresh } from './usePullToRefresh';

beforeEach(() => jest.useFakeTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

const afterAWhile = (error?: Error) => () =>
  new Promise<void>((resolve, reject) => setTimeout(() => (error ? reject(error) : resolve()), 100));

const navigation = { addListener: jest.fn() };
const leaveScreen = () => act(() => navigation.addListener.mock.lastCall?.[1]());

function wrapper({ children }: PropsWithChildren) {
  const value = navigation as unknown as ComponentProps<typeof NavigationContext>['value'];
  return (
    <NavigationContext value={value}>
      <ThemeProvider>{children}</ThemeProvider>
    </NavigationContext>
  );
}

function renderSpinner(...args: Parameters<typeof usePullToRefresh>) {
  const { result } = renderHook(() => usePullToRefresh(...args), { wrapper });
  const spinner = () => result.current.refreshControl?.props;
  const pull = () =>
    act(() => {
      spinner()?.onRefresh?.();
    });
  return { result, spinner, pull };
}

test.each([
  ['succeeds quickly shows its spinner for 700 milliseconds', afterAWhile(), 700, false],
  ['fails shows an error at once', afterAWhile(new Error('Offline')), 100, true],
])('a refresh that %s', async (_, onRefresh, duration, hasNotice) => {
  const { result, spinner, pull } = renderSpinner(onRefresh);
  pull();
  await pass(duration - 1);
  expect(spinner()?.refreshing).toBe(true);
  await pass(1);
  expect(spinner()?.refreshing).toBe(false);
  expect(!!result.current.refreshError).toBe(hasNotice);
});

test('the spinner ends when the user leaves the screen, and turns again for another refresh', async () => {
  const { spinner, pull } = renderSpinner(afterAWhile());
  pull();
  await pass(500);
  leaveScreen();
  expect(spinner()?.refreshing).toBe(false);
  pull();
  await pass(699);
  expect(spinner()?.refreshing).toBe(true);
  await pass(1);
  expect(spinner()?.refreshing).toBe(false);
});

test('the spinner is readable on the background of its list', () => {
  const colors = [undefined, '#1A2026'].map(
    (backgroundColor) => renderSpinner(afterAWhile(), { backgroundColor }).spinner()?.tintColor,
  );
  expect(colors).toEqual(['#1A2026', '#FFFFFF']);
});
