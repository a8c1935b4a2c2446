import { act, renderHook } from '@testing-library/react-native';
import { usePullToRefresh } from './usePullToRefresh';

beforeEach(() => jest.useFakeTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

const afterAWhile = (error?: Error) => () =>
  new Promise<void>((resolve, reject) => setTimeout(() => (error ? reject(error) : resolve()), 100));

test.each([
  ['succeeds quickly shows its spinner for 700 milliseconds', afterAWhile(), 700, false],
  ['fails shows an error at once', afterAWhile(new Error('Offline')), 100, true],
])('a refresh that %s', async (_, onRefresh, duration, hasNotice) => {
  const { result } = renderHook(() => usePullToRefresh(onRefresh));
  const spinner = () => result.current.refreshControl?.props;
  act(() => {
    spinner()?.onRefresh?.();
  });
  await pass(duration - 1);
  expect(spinner()?.refreshing).toBe(true);
  await pass(1);
  expect(spinner()?.refreshing).toBe(false);
  expect(!!result.current.refreshError).toBe(hasNotice);
});
