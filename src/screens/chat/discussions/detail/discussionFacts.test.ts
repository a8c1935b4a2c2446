import type { Event } from 'stream-chat';
import { getMessageFact } from './discussionFacts';

test.each([
  ['ada', 'ada', 'sendMessageClicked_Discussion'],
  ['ben', 'ada', undefined],
  [undefined, undefined, undefined],
])('a message by %s, received by %s, is reported to analytics as %s', (sender, attendeeId, id) => {
  const event: Event = { type: 'message.new', user: { id: 'user', attendeeId: sender } };
  expect(getMessageFact(event, { entity_id: 'beans', attendeeId })?.id).toBe(id);
});
