/*
 * Sets the phone's clock wrong by a known error and checks that one `Date` header corrects it to
 * within the header's resolution of a second.
 */
import { getServerTime, syncServerTime } from './serverTime';

const NOON = Date.parse('2030-05-01T12:00:00.000Z');

test.each([
  ['is right', 0, 0],
  ['is right, and the response slow', 0, 15_000],
  ['is ten minutes fast', 600_000, 0],
  ['is ten minutes slow', -600_000, 0],
])("if the phone's clock %s, the server time is still accurate to a second", (_, error, duration) => {
  jest.useFakeTimers({ now: NOON + error });
  // Ten minutes fast, the offset must lie between -600000 and -599000. The nearest value to 0 is
  // -599000, which leaves the result exactly 1000 ms ahead.
  syncServerTime(new Date(NOON).toUTCString(), Date.now() - duration);
  expect(Math.abs(getServerTime() - NOON)).toBeLessThanOrEqual(1000);
  // A response without the header must leave the offset as it is.
  syncServerTime(null, Date.now());
  expect(Math.abs(getServerTime() - NOON)).toBeLessThanOrEqual(1000);
  jest.useRealTimers();
});
