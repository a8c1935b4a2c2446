/*
 * Sorts a reversed copy of an ordered list and expects the original order back.
 */
import { compareCalendarListItems } from './scheduleItems';

test('appointments come first, then sessions by start, end and name', () => {
  const item = (__typename: string, start: number, end: number, name: string) => ({
    __typename,
    startTime: `2030-05-01T${start}:00:00.000Z`,
    endTime: `2030-05-01T${end}:00:00.000Z`,
    name,
  });
  // The 'é' belongs between 'a' and 'z', where a comparison of code units would put it last.
  const inOrder = [
    item('AttendeeAppointment', 14, 15, 'coffee'),
    item('Session', 10, 11, 'b'),
    item('Session', 10, 12, 'a'),
    item('Session', 10, 12, 'é'),
    item('Session', 10, 12, 'z'),
  ];
  expect([...inOrder].reverse().sort(compareCalendarListItems)).toEqual(inOrder);
});
