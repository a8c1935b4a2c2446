/*
 * Checks what is up next for a given time, from all sessions and the attendee's own. The result is
 * a list of the attendee's sessions, `'freeTime'`, or undefined for nothing.
 */
import { findUpNext } from './scheduleTiming';

/**
 * Without a zone, the time is read as local. The items are built from the same function, so the
 * cases hold in any time zone.
 */
const at = (time: string) => new Date(`2030-05-01T${time}`);

/**
 * Splits '10:00-11:00' into start and end, and keeps the text as `hours` to recognise the item in
 * the result.
 */
const item = (hours: string) => {
  const [start = '', end = ''] = hours.split('-');
  return { hours, startTime: at(start).toISOString(), endTime: at(end).toISOString() };
};

// Each row has a name, the current time, all sessions, the attendee's sessions and the expected
// result. Several rows are pairs on both sides of a limit, such as gaps of 15 and 14 minutes.
test.each([
  [
    "the attendee's session, before the first of the day",
    '09:00',
    ['10:00-11:00', '10:30-11:00'],
    ['10:30-11:00'],
    ['10:30-11:00'],
  ],
  [
    "free time, if the attendee's next session is more than two hours away",
    '09:00',
    ['10:00-11:00', '11:30-12:00'],
    ['11:30-12:00'],
    'freeTime',
  ],
  ['nothing, more than two hours before the first session', '09:00', ['11:30-12:00'], [], undefined],
  ["the attendee's session in exactly two hours", '09:00', ['11:00-12:00'], ['11:00-12:00'], ['11:00-12:00']],
  ['nothing, a millisecond earlier', '08:59:59.999', ['11:00-12:00'], ['11:00-12:00'], undefined],
  ['nothing, once all sessions have started', '10:00', ['10:00-11:00'], ['10:00-11:00'], undefined],
  ['free time of 15 minutes', '10:30', ['10:00-10:45', '11:00-12:00'], [], 'freeTime'],
  ['nothing, for a gap of 14 minutes', '10:30', ['10:00-10:45', '10:59-12:00'], [], undefined],
  [
    'nothing, while a long session fills the gap',
    '10:30',
    ['09:00-11:30', '10:00-10:45', '11:00-12:00'],
    [],
    undefined,
  ],
  ['free time, in a break between sessions', '10:50', ['10:00-10:45', '10:55-12:00'], [], 'freeTime'],
  [
    "all of the attendee's sessions that start in the same minute",
    '09:00',
    ['10:00-11:00'],
    ['10:00-11:00', '10:00:30-10:30', '10:01-11:00'],
    ['10:00-11:00', '10:00:30-10:30'],
  ],
])('up next: %s', (_, now, all, mine, expected) => {
  const next = findUpNext(all.map(item), mine.map(item), at(now));
  // Lists are compared by their `hours`, and other results as they are.
  expect(Array.isArray(next) ? next.map(({ hours }) => hours) : next).toEqual(expected);
});
