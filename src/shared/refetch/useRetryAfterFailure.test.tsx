import { act, renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import { useRetryAfterFailure } from './useRetryAfterFailure';

test('asks again for as long as the service fails and somebody could see the answer', () => {
  jest.useFakeTimers();
  const listeners = jest.spyOn(AppState, 'addEventListener').mock.calls;
  const setAppState = (state: AppStateStatus) => {
    for (const [, report] of listeners) report(state);
  };
  const refetch = jest.fn();
  const countAfter = (change: () => void) => {
    act(change);
    refetch.mockClear();
    act(() => jest.advanceTimersByTime(300_000));
    return refetch.mock.calls.length;
  };
  const { rerender } = renderHook(({ error }: { error?: Error }) => useRetryAfterFailure(error, refetch), {
    initialProps: {},
  });
  expect(countAfter(() => setAppState('active'))).toBe(0);
  expect(countAfter(() => rerender({ error: new Error('The service is down') }))).toBeGreaterThan(5);
  expect(countAfter(() => setNetworkState({ isInternetReachable: false }))).toBe(0);
  expect(countAfter(() => setNetworkState({ isInternetReachable: true }))).toBeGreaterThan(5);
  expect(countAfter(() => setAppState('background'))).toBe(0);
  expect(countAfter(() => setAppState('active'))).toBeGreaterThan(5);
  expect(countAfter(() => rerender({}))).toBe(0);
});
