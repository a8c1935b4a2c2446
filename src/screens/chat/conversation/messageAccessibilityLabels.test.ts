import type { ChannelState } from 'stream-chat';
import { findReader } from './messageAccessibilityLabels';

test.each([
  ['only by the sender', { ada: 20, ben: 5 }, undefined],
  ['by the recipient', { ada: 5, ben: 10 }, 'ben'],
  ['by one member of a group', { ada: 20, ben: 5, cleo: 15 }, 'cleo'],
])('the sender is not named as the reader of a message that was read %s', (_, readAt, reader) => {
  const read = Object.fromEntries(
    Object.entries(readAt).map(([id, time]) => [id, { user: { id }, last_read: new Date(time) }]),
  ) as ChannelState['read'];
  expect(findReader({ user: { id: 'ada' }, created_at: new Date(10) }, read)?.id).toBe(reader);
});
