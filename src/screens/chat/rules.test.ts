import type { Channel, ChannelState, Event } from 'stream-chat';
import { translate } from '@/localization/appTranslation';
import { getMenuActions } from './common/messageActions';
import { findReader } from './conversation/messageAccessibilityLabels';
import { getMessagingFacts } from './conversation/messagingFacts';
import { getFilename, isAcceptedImage } from './images/chatImages';
import { getMessageLine } from './inbox/previewTexts';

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

test.each([
  ['received', true, 'Hi', ['edit', 'copy', 'delete']],
  ['received', true, '', ['edit', 'delete']],
  ['received', false, 'Hi', []],
  ['sending', true, 'Hi', ['copy']],
  ['failed', true, 'Hi', ['resend', 'copy', 'delete']],
])('the menu of a message that is %s (own: %s, text: "%s")', (status, isMine, text, actions) => {
  const list = { own: ['edit', 'copy', 'delete'], others: [null] } as const;
  expect(getMenuActions({ status, type: 'regular', text }, isMine, list)).toEqual(actions);
});

test.each([
  [false, { id: 'ben', name: 'Ben' }, undefined, 'Hi'],
  [true, { id: 'ben', name: 'Ben' }, undefined, 'Ben: Hi'],
  [true, { id: 'ada', name: 'Ada' }, undefined, 'You: Hi'],
  [true, { id: 'ben', name: 'Ben' }, '2030-05-01', 'Message deleted'],
])('the last message in a row (group: %s, %j, deleted: %s)', (isGroup, user, deleted_at, line) => {
  expect(getMessageLine({ text: 'Hi', user, deleted_at }, { isGroup, ownId: 'ada', translate })).toBe(line);
});

test.each([
  ['message.new', 'ada', 1, ['createNewConversation', 'sendAttendeeMessage']],
  ['message.new', 'ada', 2, ['sendAttendeeMessage']],
  ['message.new', 'ben', 1, []],
  ['message.updated', 'ada', 1, ['editAttendeeMessage']],
  ['typing.start', 'ada', 1, []],
])('the facts of %s by %s among %i messages', (type, attendeeId, length, ids) => {
  const members = { a: { user: { attendeeId: 'ada' } }, b: { user: { attendeeId: 'ben' } } };
  const channel = { id: 'c', state: { members, messages: Array.from({ length }) } } as unknown as Channel;
  const facts = getMessagingFacts({ type, user: { attendeeId } } as Event, channel, 'ada');
  expect(facts).toMatchObject(ids.map((id) => ({ id, entity_id: 'ben' })));
});

test.each([
  ['cat.png', 'file:///tmp/1.jpg', /^cat\.png$/],
  ['cat.HEIC', 'file:///tmp/1.jpg', /^1\.jpg$/],
  [undefined, 'content:', /^[\da-f-]{36}\.jpg$/],
])('the picture %s at %s is uploaded as %s', (name, uri, expected) => {
  expect(getFilename(name, uri)).toMatch(expected);
});

test.each([
  ['image', 'https://cdn.example/a.PNG?size=2', true],
  ['image', 'http://cdn.example/a.png', false],
  ['image', 'https://cdn.example/a.svg', false],
  ['image', 'a.png', false],
  ['file', 'https://cdn.example/a.png', false],
])('an attachment of the type %s at %s is shown: %s', (type, image_url, isShown) => {
  expect(isAcceptedImage({ type, image_url })).toBe(isShown);
});
