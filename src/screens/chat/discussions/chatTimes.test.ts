/*
 * Checks the choice of start and end, and the exact limits of the status and the closing warning,
 * by passing `now` explicitly.
 */
import { getClosingWarning, getCurrentStatus, getTextDate } from './chatTimes';

const START = '2030-05-01T08:00:00.000Z';
const END = '2030-05-01T10:00:00.000Z';
const end = Date.parse(END);

test("a discussion without a complete start and end has the event's, if those are complete", () => {
  const own = { isCustom: true, startDate: '2030-05-01T09:00:00.000Z' };
  expect(getTextDate(own, { startDate: START, endDate: END })).toEqual({ startDate: START, endDate: END });
  expect(getTextDate(own, { startDate: START })).toEqual({});
});

// If the start is after the end, the chat is still 'future' before that start, and has no status
// from then on.
test.each([
  [START, END, end, 'current'],
  [START, END, end + 1, 'past'],
  [END, START, end - 1, 'future'],
  [END, START, end + 1, undefined],
  ['soon', END, end, undefined],
])('a chat from %s to %s at %d is %s', (startDate, endDate, now, status) => {
  expect(getCurrentStatus(startDate, endDate, now)).toBe(status);
});

// Minutes are rounded up: 200 seconds are 3.33 minutes and show 4, while 301 seconds give 6, which
// is outside the warned range.
test.each([
  [301, undefined],
  [300, 5],
  [200, 4],
  [180, 3],
  [1, 1],
  [0, undefined],
])('%d seconds before the end, the warning shows %s minutes', (seconds, minutes) => {
  expect(getClosingWarning(END, end - seconds * 1000)?.minutesLeft).toBe(minutes);
});
