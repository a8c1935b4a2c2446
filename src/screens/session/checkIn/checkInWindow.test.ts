/*
 * Checks the edges of the check-in window, and the cases without one, on a sample session.
 */
import { getCheckInWindow } from './checkInWindow';

const at = (time: string) => `2030-05-01T${time}Z`;
const sessionCheckIn = {
  id: 'a',
  checkInRequired: true,
  isEnabled: true,
  minutesBeforeStart: 30,
  minutesBeforeEnd: 5,
};
/**
 * Opens at 08:30, 30 minutes before the start, and closes at 09:55, 5 minutes before the end. Both
 * comparisons are strict, so 08:30 itself isn't open yet.
 */
const session = { startTime: at('09:00'), endTime: at('10:00'), participant: false, sessionCheckIn };

test.each([
  ['08:30', {}, { isOpen: false }],
  ['08:31', {}, { isOpen: true }],
  ['09:55', {}, undefined],
  ['09:00', { participant: true }, undefined],
  ['09:00', { sessionCheckIn: { ...sessionCheckIn, isEnabled: false } }, undefined],
  ['09:00', { startTime: null }, undefined],
])('the check-in window at %s with %j', (now, changes, expected) => {
  expect(getCheckInWindow({ ...session, ...changes }, Date.parse(at(now)))).toEqual(
    expected && expect.objectContaining(expected),
  );
});
