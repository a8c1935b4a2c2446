import type { Channel, Event } from 'stream-chat';
import { getMessagingFacts } from './messagingFacts';

test.each([
  ['message.new', 'ada', 1, ['createNewConversation', 'sendAttendeeMessage']],
  ['message.new', 'ada', 2, ['sendAttendeeMessage']],
  ['message.new', 'ben', 1, []],
  ['message.updated', 'ada', 1, ['editAttendeeMessage']],
  ['typing.start', 'ada', 1, []],
])(
  "analytics gets only the attendee's own actions (%s by %s, messages: %i)",
  (type, attendeeId, length, ids) => {
    const members = { a: { user: { attendeeId: 'ada' } }, b: { user: { attendeeId: 'ben' } } };
    const channel = { id: 'c', state: { members, messages: Array.from({ length }) } } as unknown as Channel;
    const facts = getMessagingFacts({ type, user: { attendeeId } } as Event, channel, 'ada');
    expect(facts).toMatchObject(ids.map((id) => ({ id, entity_id: 'ben' })));
  },
);
