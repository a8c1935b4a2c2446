import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import { useRetryAfterFailure } from './useRetryAfterFailure';

test('refetches with growing delays while the query fails and the screen is visible', () => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const listeners = jest.spyOn(AppState, 'addEventListener').mock.calls;
  const setAppState = (state: AppStateStatus) => {
    for (const [, report] of listeners) report(state);
  };
  const refetch = jest.fn();
  const isFocused = jest.fn(() => true);
  let focus = () => undefined;
  const navigation = {
    isFocused,
    addListener: (_event: 'focus', listener: typeof focus) => {
      focus = listener;
    },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      {children}
    </NavigationContext>
  );
  const countAfter = (change: () => void) => {
    act(change);
    refetch.mockClear();
    for (let minute = 0; minute < 5; minute += 1) act(() => jest.advanceTimersByTime(60_000));
    return refetch.mock.calls.length;
  };
  const { rerender } = renderHook(({ error }: { error?: Error }) => useRetryAfterFailure(error, refetch), {
    initialProps: {},
    wrapper,
  });
  expect(countAfter(() => setAppState('active'))).toBe(0);
  expect(countAfter(() => rerender({ error: new Error('The service is down') }))).toBe(3);
  expect(countAfter(() => setNetworkState({ isInternetReachable: false }))).toBe(0);
  expect(countAfter(() => setNetworkState({ isInternetReachable: true }))).toBe(3);
  expect(countAfter(() => setAppState('background'))).toBe(0);
  expect(countAfter(() => setAppState('active'))).toBe(3);
  expect(countAfter(() => isFocused.mockReturnValue(false))).toBe(0);
  expect(countAfter(() => isFocused.mockReturnValue(true))).toBe(3);
  refetch.mockClear();
  focus();
  expect(refetch).toHaveBeenCalledTimes(1);
  expect(countAfter(() => rerender({}))).toBe(0);
});
