import {
  clampDate,
  formatDate,
  formatEndOfDay,
  formatEndOfDayBefore,
  formatStartOfDay,
  formatStartOfDayAfterEvent,
  getClockChanges,
  getUtcOffest,
  hasPostEventDates,
  hasPreEventDates,
  isBetween,
} from './dates';

test.each([
  // time zone, instant, first and last millisecond of its day, hours to add to local time to get UTC
  ['Asia/Kolkata', '2024-03-05T18:29:59Z', '2024-03-04T18:30:00.000Z', '2024-03-05T18:29:59.999Z', -5.5],
  ['Asia/Kolkata', '2024-03-05T18:30:00Z', '2024-03-05T18:30:00.000Z', '2024-03-06T18:29:59.999Z', -5.5],
  ['Asia/Kathmandu', '2024-03-05T12:00:00Z', '2024-03-04T18:15:00.000Z', '2024-03-05T18:14:59.999Z', -5.75],
  // New York: 23 hours on the day the clocks go forward, 25 when they go back.
  ['America/New_York', '2024-03-10T20:00:00Z', '2024-03-10T05:00:00.000Z', '2024-03-11T03:59:59.999Z', 4],
  ['America/New_York', '2024-11-03T04:30:00Z', '2024-11-03T04:00:00.000Z', '2024-11-04T04:59:59.999Z', 4],
  // São Paulo: clocks went forward at midnight, so the day began at one o'clock.
  ['America/Sao_Paulo', '2018-11-04T15:00:00Z', '2018-11-04T03:00:00.000Z', '2018-11-05T01:59:59.999Z', 2],
  // Havana: clocks go back at one, so the day has two midnights.
  ['America/Havana', '2024-11-03T15:00:00Z', '2024-11-03T04:00:00.000Z', '2024-11-04T04:59:59.999Z', 5],
  // Lord Howe Island: clocks change by half an hour.
  [
    'Australia/Lord_Howe',
    '2024-10-06T03:00:00Z',
    '2024-10-05T13:30:00.000Z',
    '2024-10-06T12:59:59.999Z',
    -11,
  ],
  [
    'Australia/Lord_Howe',
    '2024-04-07T03:00:00Z',
    '2024-04-06T13:00:00.000Z',
    '2024-04-07T13:29:59.999Z',
    -10.5,
  ],
])('in %s, the day of %s starts and ends at local midnight', (zone, instant, start, end, offset) => {
  expect(formatStartOfDay(instant, zone)).toBe(start);
  expect(formatStartOfDay(start, zone)).toBe(start);
  expect(formatEndOfDay(instant, zone)).toBe(end);
  expect(formatStartOfDayAfterEvent(instant, zone)).toBe(formatDate(Date.parse(end) + 1));
  expect(formatEndOfDayBefore(instant, zone)).toBe(formatDate(Date.parse(start) - 1));
  expect(getUtcOffest(zone, instant)).toBe(offset);
});

test.each([
  ['Europe/Berlin', ['2029-10-28T01:00:00.000Z', '2030-03-31T01:00:00.000Z', '2030-10-27T01:00:00.000Z']],
  [
    'Australia/Lord_Howe',
    [
      '2029-03-31T15:00:00.000Z',
      '2029-10-06T15:30:00.000Z',
      '2030-04-06T15:00:00.000Z',
      '2030-10-05T15:30:00.000Z',
    ],
  ],
  ['Asia/Kolkata', []],
])('the clocks of %s change at %j', (zone, changes) => {
  expect(getClockChanges(zone, '2030-03-30T10:07:00Z').map(formatDate)).toEqual(changes);
});

test('dates count as before, during or after an event by the calendar days of its time zone', () => {
  const [start, end] = ['2024-03-05T08:00:00Z', '2024-03-06T17:00:00Z'];
  const eveningBefore = '2024-03-04T18:00:00Z';
  const dayAfter = '2024-03-06T18:30:00Z';

  expect(
    [eveningBefore, start, end, dayAfter].map((date) => isBetween(date, start, end, 'Asia/Kolkata')),
  ).toEqual([false, true, true, false]);
  expect(hasPreEventDates([start, eveningBefore], start, 'Asia/Kolkata')).toBe(true);
  expect(hasPreEventDates([start, eveningBefore], start, 'Asia/Tokyo')).toBe(false);
  expect(hasPostEventDates([end, dayAfter], end, 'Asia/Kolkata')).toBe(true);
  expect(hasPostEventDates([end, dayAfter], end, 'Europe/London')).toBe(false);
  expect(clampDate(eveningBefore, start, end)).toBe(start);
  expect(clampDate(dayAfter, start, end)).toBe(end);
});
