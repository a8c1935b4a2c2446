import type { ChannelState, Event } from 'stream-chat';
import { countReplies, isSentByModerator, needsAnotherPage } from './channelView/messageRules';
import { getClosingWarning, getCurrentStatus, getTextDate } from './chatTimes';
import { getMessageFact } from './detail/discussionFacts';
import { filterDiscussions } from './list/filterDiscussions';

const START = '2030-05-01T08:00:00.000Z';
const END = '2030-05-01T10:00:00.000Z';
const end = Date.parse(END);

test.each([
  ['ACTIVE,featured,visited UPCOMING,featured OVER,featured', 'featured:2'],
  [
    'UPCOMING ACTIVE ACTIVE,visited,recommended ACTIVE,featured',
    'featured:1 0visited:1 1active:1 2upcoming:1',
  ],
  ['ACTIVE,recommended UPCOMING,visited', '0recommended:1 1upcoming:1'],
])('the sections of %s', (listed, expected) => {
  const discussions = listed.split(' ').map((traits) => ({
    textStatus: traits.split(',')[0],
    isFeatured: traits.includes('featured'),
    hasVisited: traits.includes('visited'),
    isRecommended: traits.includes('recommended'),
  }));
  const sections = filterDiscussions(discussions, String);
  expect(
    sections.map(({ sectionIndex = '', tag, data }) => `${sectionIndex}${tag}:${data.length}`).join(' '),
  ).toBe(expected);
});

test("incomplete hours give way to the event's, or to none", () => {
  const own = { isCustom: true, startDate: '2030-05-01T09:00:00.000Z' };
  expect(getTextDate(own, { startDate: START, endDate: END })).toEqual({ startDate: START, endDate: END });
  expect(getTextDate(own, { startDate: START })).toEqual({});
});

test.each([
  [START, END, end, 'current'],
  [START, END, end + 1, 'past'],
  [END, START, end - 1, 'future'],
  [END, START, end + 1, undefined],
  ['soon', END, end, undefined],
])('a chat from %s to %s at %d is %s', (startDate, endDate, now, status) => {
  expect(getCurrentStatus(startDate, endDate, now)).toBe(status);
});

test.each([
  [301, undefined],
  [300, 5],
  [200, 4],
  [180, 3],
  [1, 1],
  [0, undefined],
])('%d seconds before the end the warning says %s', (seconds, minutes) => {
  expect(getClosingWarning(END, end - seconds * 1000)?.minutesLeft).toBe(minutes);
});

test.each<[ChannelState['members'], boolean]>([
  [{ ben: { is_moderator: true } }, true],
  [{ ben: { is_moderator: false } }, false],
  [{}, true],
])("a message that claims to be a moderator's, among %j: %s", (members, isTagged) => {
  const message = { user: { id: 'ben' }, zoziraCustomMessageData: { sentByModerator: true } };
  expect(isSentByModerator(message, members)).toBe(isTagged);
});

test.each([
  [12, 0, false],
  [8, 3, true],
  [12, 50, true],
])('%d replies and %d deleted ones need another page: %s', (kept, deleted, isNeeded) => {
  expect(
    needsAnotherPage([...Array(kept).fill({ type: 'reply' }), ...Array(deleted).fill({ type: 'deleted' })]),
  ).toBe(isNeeded);
});

test('the replies of a thread count also when only a page of them is loaded', () => {
  const page = [...Array(23).fill({ type: 'reply' }), ...Array(2).fill({ type: 'deleted' })];
  expect([countReplies(page, 45), countReplies(page)]).toEqual([43, 23]);
});

test.each([
  ['ada', 'ada', 'sendMessageClicked_Discussion'],
  ['ben', 'ada', undefined],
  [undefined, undefined, undefined],
])('a message of %s gives %s the fact %s', (sender, attendeeId, id) => {
  const event: Event = { type: 'message.new', user: { id: 'user', attendeeId: sender } };
  expect(getMessageFact(event, { entity_id: 'beans', attendeeId })?.id).toBe(id);
});
