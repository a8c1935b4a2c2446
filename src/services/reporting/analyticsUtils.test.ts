/*
 * Steps a mocked `Date.now` through repeated and changed payloads to pin down when the throttle
 * lets one through.
 */
import { shouldThrottle } from './analyticsUtils';

test('the same payload passes only once in each time window', () => {
  const now = jest.spyOn(Date, 'now');
  const throttledAt = (time: number, id: string) => {
    now.mockReturnValue(time);
    return shouldThrottle({ id });
  };

  // The repeat at 300 ms is still dropped, as the limit is inclusive. Dropped repeats don't extend
  // the window, so 350 passes. Just one payload is remembered: 'b' replaces 'a', which then passes
  // at 370.
  const results = [
    throttledAt(0, 'a'),
    throttledAt(100, 'a'),
    throttledAt(300, 'a'),
    throttledAt(350, 'a'),
    throttledAt(360, 'b'),
    throttledAt(370, 'a'),
  ];

  expect(results).toEqual([false, true, true, false, false, false]);
  now.mockRestore();
});
