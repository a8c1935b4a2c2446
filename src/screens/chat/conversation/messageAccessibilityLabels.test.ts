import type { ChannelState } from 'stream-chat';
import { findReader } from './messageAccessibilityLabels';

test.each([
  ['by its sender alone', { ada: 20, ben: 5 }, undefined],
  ['by the other, though the sender is not marked yet', { ada: 5, ben: 10 }, 'ben'],
  ['by one of a group', { ada: 20, ben: 5, cleo: 15 }, 'cleo'],
])('a message read %s', (_, readAt, reader) => {
  const read = Object.fromEntries(
    Object.entries(readAt).map(([id, time]) => [id, { user: { id }, last_read: new Date(time) }]),
  ) as ChannelState['read'];
  expect(findReader({ user: { id: 'ada' }, created_at: new Date(10) }, read)?.id).toBe(reader);
});
