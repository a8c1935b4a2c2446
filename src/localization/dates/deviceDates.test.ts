/*
 * Checks the device date helpers through local getters and the default locale, so that the
 * expectations don't depend on the machine's own time zone or language.
 */
import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { formatShortDateWithLocale, updateDateToDisplay } from './deviceDates';

dayjs.extend(utc);

// 20:15 UTC plus 540 minutes is 5:15 on the 19th; minus 420 minutes, it is 13:15 on the 18th.
test.each([
  [540, [19, 5, 15]],
  [-420, [18, 13, 15]],
])("a time with a UTC offset of %i minutes keeps its hour on the device's clock", (offset, reading) => {
  const date = updateDateToDisplay(dayjs.utc('2026-05-18T20:15:00Z').utcOffset(offset));
  expect([date.getDate(), date.getHours(), date.getMinutes()]).toEqual(reading);
});

test('a short date contains its weekday only on request', () => {
  const date = new Date(2026, 4, 18);
  const weekday = new Intl.DateTimeFormat(undefined, { weekday: 'short' }).format(date);
  expect(formatShortDateWithLocale(date, true)).toContain(weekday);
  expect(formatShortDateWithLocale(date, false)).not.toContain(weekday);
});
