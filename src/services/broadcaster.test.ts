/*
 * Tests what happens to a broadcaster's handlers when they unsubscribe during a call or are
 * registered twice.
 */
import { Broadcaster } from './broadcaster';

test('all handlers are called in order, even if one unsubscribes during the call', () => {
  const broadcaster = new Broadcaster('test');
  const calls: string[] = [];
  const once = (payload: string) => {
    // Unsubscribes while `send` is still looping, which must not make it skip the next handler.
    broadcaster.unsubscribe('moment', once);
    calls.push(`once ${payload}`);
  };
  broadcaster.subscribe('moment', once);
  broadcaster.subscribe('moment', (payload: string) => calls.push(`always ${payload}`));

  broadcaster.send('moment', 1);
  broadcaster.send('moment', 2);

  expect(calls).toEqual(['once 1', 'always 1', 'always 2']);
});

test('a handler that subscribed twice is called twice, and unsubscribed by one call', () => {
  const broadcaster = new Broadcaster('test');
  const handler = jest.fn();
  broadcaster.subscribe('moment', handler);
  const unsubscribe = broadcaster.subscribe('moment', handler);

  broadcaster.send('moment');
  unsubscribe?.();
  broadcaster.send('moment');

  // Both calls come from the first `send`. Unsubscribing removed both registrations, so the second
  // reached none.
  expect(handler).toHaveBeenCalledTimes(2);
});
