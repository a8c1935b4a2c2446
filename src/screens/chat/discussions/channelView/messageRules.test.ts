/*
 * Checks the moderator mark, the paging rule and the reply count with minimal hand-made messages.
 */
import type { ChannelState } from 'stream-chat';
import { countReplies, isSentByModerator, needsAnotherPage } from './messageRules';

// In the last case the sender's membership isn't loaded, so the mark on the message decides alone.
test.each<[ChannelState['members'], boolean]>([
  [{ ben: { is_moderator: true } }, true],
  [{ ben: { is_moderator: false } }, false],
  [{}, true],
])(
  "a message marked as a moderator's is shown as such, with the loaded members %j: %s",
  (members, isTagged) => {
    const message = { user: { id: 'ben' }, zoziraCustomMessageData: { sentByModerator: true } };
    expect(isSentByModerator(message, members)).toBe(isTagged);
  },
);

// 12 shown replies exceed the limit of 10 and need no further page, unless 50 deleted ones came
// with them.
test.each([
  [12, 0, false],
  [8, 3, true],
  [12, 50, true],
])('another page is loaded after %d replies and %d deleted ones: %s', (kept, deleted, isNeeded) => {
  expect(
    needsAnotherPage([...Array(kept).fill({ type: 'reply' }), ...Array(deleted).fill({ type: 'deleted' })]),
  ).toBe(isNeeded);
});

test("a thread's number of replies includes those that are not loaded, but no deleted ones", () => {
  const page = [...Array(23).fill({ type: 'reply' }), ...Array(2).fill({ type: 'deleted' })];
  expect([countReplies(page, 45), countReplies(page)]).toEqual([43, 23]);
});
