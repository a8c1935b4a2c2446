/*
 * Checks in winter and in summer that 03:05 UTC becomes 22:05 on the day before, five hours
 * earlier.
 */
import { formatDateToEST, formatTimeToEST } from './travelDates';

test('flight times are in EST, without summer time', () => {
  const times = ['2024-01-02T03:05:00Z', '2024-07-02T03:05:00Z'];
  expect(times.map((time) => formatTimeToEST(time, 'de-DE'))).toEqual(['22:05', '22:05']);
  expect(times.map((time) => formatDateToEST(time, 'en-US'))).toEqual(['1/1/24', '7/1/24']);
});
