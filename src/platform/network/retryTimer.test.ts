/*
 * Checks the delays of `RetryTimer` with fake timers, measuring each from `tryLater` to the
 * attempt.
 */
import { RetryTimer } from './retryTimer';

test('delays double while attempts fail, and start over after a time without failures', () => {
  jest.useFakeTimers();
  // With 0, `withJitter` returns the delay unshortened.
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const attempt = jest.fn();
  const retry = new RetryTimer(attempt, 5_000, 20_000);
  const waitForAttempt = () => {
    const start = Date.now();
    retry.tryLater();
    jest.advanceTimersToNextTimer();
    return Date.now() - start;
  };
  expect([waitForAttempt(), waitForAttempt(), waitForAttempt(), waitForAttempt()]).toEqual([
    5_000, 10_000, 20_000, 20_000,
  ]);
  // 30 seconds exceed the maximum of 20, so the delay returns to 5.
  jest.advanceTimersByTime(30_000);
  expect(waitForAttempt()).toBe(5_000);
  expect(attempt).toHaveBeenCalledTimes(5);
  jest.useRealTimers();
});
