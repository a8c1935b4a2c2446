/*
 * Pins the exact texts that the toolkit and `getTimezoneName` produce for ranges, zone names,
 * relative dates and numbers. The tests build toolkits from partial states through `createToolkit`
 * and format fixed UTC instants, so a row can be verified by adding the zone's offset by hand.
 * Expected texts are American English unless a row sets another formatting locale. Several tests
 * also compare two functions or two toolkits with each other, to keep single times, ranges and
 * fallbacks consistent.
 */
import { getTimezoneName } from './dates/getTimezoneName';
import { createLocaleToolkit, type LocaleState } from './localeToolkit';
import { createTranslate } from './translate';

/**
 * The state is spread last, so a test can replace the formatting locale. The empty dictionary
 * makes `translate` fall back on the English catalogue, from which texts such as "Yesterday" come.
 */
const createToolkit = (state: LocaleState) =>
  createLocaleToolkit({ localeFormattingKey: 'en-US', ...state }, createTranslate('en-US', {}));

/** Replaces narrow spaces with normal ones. Some versions of the locale data have a narrow space before AM and PM. */
const plain = (text: string) => text.replaceAll('\u202f', ' ');

/**
 * `as const` keeps the literal types; otherwise `hour` would be a mere `string`, which `Intl`
 * options don't accept.
 */
const TIME = { hour: 'numeric', minute: '2-digit' } as const;
const DAY = { month: 'short', day: 'numeric' } as const;

// Days are compared in the selected zone, not in UTC. Kathmandu is 5:45 ahead, so 18:00Z and
// 18:30Z become 11:45 PM and 12:15 AM, and the second date is written too. Where clocks change,
// each end needs its own offset: in New York on March 10, 06:30Z is 1:30 AM at UTC-5, but 07:30Z
// is 3:30 AM at UTC-4.
test.each([
  ['Asia/Kolkata', '2024-03-05T18:30:00Z', '2024-03-05T20:00:00Z', 'Mar 6, 12:00 AM - 1:30 AM'],
  ['Asia/Kathmandu', '2024-03-05T18:00:00Z', '2024-03-05T18:30:00Z', 'Mar 5, 11:45 PM - Mar 6, 12:15 AM'],
  // Clocks go forward at two, and back at two.
  ['America/New_York', '2024-03-10T06:30:00Z', '2024-03-10T07:30:00Z', 'Mar 10, 1:30 AM - 3:30 AM'],
  ['America/New_York', '2024-11-03T04:30:00Z', '2024-11-03T07:00:00Z', 'Nov 3, 12:30 AM - 2:00 AM'],
  // The clocks go forward by half an hour.
  ['Australia/Lord_Howe', '2024-10-05T15:15:00Z', '2024-10-05T15:45:00Z', 'Oct 6, 1:45 AM - 2:45 AM'],
  // Time zone data from before 2019 still has summer time for São Paulo.
  ['America/Sao_Paulo', '2019-01-10T02:30:00Z', '2019-01-10T15:00:00Z', 'Jan 9, 11:30 PM - Jan 10, 12:00 PM'],
])('a range in %s from %s to %s repeats only a changed date', (selectedTimezone, start, end, expected) => {
  const toolkit = createToolkit({ selectedTimezone });
  expect(plain(toolkit.formatDateTimeRange(start, end, { ...DAY, ...TIME }))).toBe(expected);

  // Each end formatted alone must occur in the range, so that a session's single time never
  // contradicts its range.
  for (const instant of [start, end]) expect(expected).toContain(plain(toolkit.formatTime(instant, TIME)));
});

// One pair of instants, 18:15Z and 18:45Z, crosses midnight in Kolkata (UTC+5:30), but starts
// exactly at midnight in Kathmandu (UTC+5:45), which still counts as one day. `undefined` stands
// for a range within one day.
test.each([
  ['Asia/Kolkata', '11:45 PM - 12:15 AM', 'Mar 5 - Mar 6'],
  ['Asia/Kathmandu', '12:00 AM - 12:30 AM', undefined],
  ['America/Sao_Paulo', '3:15 PM - 3:45 PM', undefined],
])('a range in %s is formatted as dates only if it spans two days', (selectedTimezone, times, dates) => {
  const toolkit = createToolkit({ selectedTimezone });
  const range = ['2024-03-05T18:15:00Z', '2024-03-05T18:45:00Z'] as const;
  expect(plain(toolkit.formatTimeRange(...range, TIME))).toBe(times);
  // Only this function switches to dates. `formatTimeRange` above keeps to times, even across
  // midnight.
  expect(plain(toolkit.formatDateOrTimeRange(...range, DAY, TIME))).toBe(dates ?? times);
});

// A label wins over the phone's name for the zone, except where it would be wrong on that day.
// Without a label, a single time in Kolkata ends in "GMT+5:30", while the range leaves the offset
// out.
test.each([
  // zone, label of the event, options, one time, a range
  ['Asia/Kolkata', { short: 'IST' }, { timeZoneName: 'short' }, '5:30 PM IST', '5:30 PM - 6:30 PM IST'],
  ['Asia/Kolkata', {}, { timeZoneName: 'short' }, '5:30 PM GMT+5:30', '5:30 PM - 6:30 PM'],
  [
    'Asia/Kolkata',
    { short: 'IST', long: 'India Time' },
    { timeZoneName: 'long' },
    '5:30 PM India Time',
    '5:30 PM - 6:30 PM India Time',
  ],
  // The event's label "GMT" would be wrong in summer.
  ['Europe/London', { short: 'GMT', long: 'GMT Time' }, {}, '1:00 PM GMT+1', '1:00 PM - 2:00 PM GMT+1'],
  [
    'Europe/London',
    { short: 'GMT', long: 'GMT Time' },
    { timeZoneName: 'long' },
    '1:00 PM British Summer Time',
    '1:00 PM - 2:00 PM British Summer Time',
  ],
  // A zone in the options has its own name, and not the event's label.
  ['Asia/Kolkata', { short: 'IST' }, { timeZone: 'Asia/Tokyo' }, '9:00 PM GMT+9', '9:00 PM - 10:00 PM'],
] as const)('the name of %s with the labels %j and the options %j', (zone, label, options, time, range) => {
  const state = { eventTimezone: zone, selectedTimezone: zone, timezoneLabels: { [zone]: label } };
  // The instants are in July so that London has summer time: 12:00Z is 1:00 PM there.
  const [start, end] = ['2024-07-01T12:00:00Z', '2024-07-01T13:00:00Z'];
  const named = createToolkit({ ...state, showTimezone: true });
  expect(plain(named.formatTime(start, { ...TIME, ...options }))).toBe(time);
  expect(plain(named.formatTimeRange(start, end, { ...TIME, ...options }))).toBe(range);

  // Without `showTimezone`, the name must disappear even if the options ask for `timeZoneName`.
  // The text has to be a part of the named one, but not equal to it, like "5:30 PM" in "5:30 PM
  // IST".
  const unnamed = createToolkit(state);
  expect(time).toContain(plain(unnamed.formatTime(start, { ...TIME, ...options })));
  expect(time).not.toBe(plain(unnamed.formatTime(start, { ...TIME, ...options })));
});

// The day selects the name. Both London rows expect the name from the locale data instead of the
// label "GMT Time".
test.each([
  ['Europe/London', '2030-07-01T12:00:00Z', 'British Summer Time'],
  ['Europe/London', '2030-12-01T12:00:00Z', 'Greenwich Mean Time'],
  ['Africa/Casablanca', '2030-07-01T12:00:00Z', 'GMT Time'],
])('the long name of %s on %s is "%s"', (zone, day, name) => {
  const labels = { [zone]: { short: 'GMT', long: 'GMT Time' } };
  expect(getTimezoneName('en-US', zone, 'long', labels, day)).toBe(name);
});

test('the time zone is added to times, but not to dates alone', () => {
  const toolkit = createToolkit({ selectedTimezone: 'America/New_York', showTimezone: true });
  const date = '2024-03-05T17:00:00Z';
  expect(plain(toolkit.formatDate(date, 'medium'))).toBe('Mar 5, 2024');
  expect(plain(toolkit.formatDateTime(date, 'short'))).toBe('3/5/24, 12:00 PM EST');
  // The flag leaves `timeZoneName` as the options have it, and the style "short" brings none.
  expect(plain(toolkit.formatDateTime(date, 'short', { ignoreTimeZoneHandling: true }))).toBe(
    '3/5/24, 12:00 PM',
  );
  // The options don't mention a zone, yet `showTimezone` adds one. Separators between the parts
  // are dropped.
  expect(toolkit.dateTimeToComponents(date, { ...DAY, hour: 'numeric' })).toEqual({
    month: 'Mar',
    day: '5',
    hour: '12',
    dayPeriod: 'PM',
    timeZoneName: 'EST',
  });
});

// Elapsed time is rounded down: 23 hours and 59 minutes give "23 hours ago", and a full 24 hours
// "Yesterday". A date slightly in the future counts as a minute ago. From seven days on, the date
// itself is shown, without a zone name despite `showTimezone`.
test.each([
  ['2024-03-15T12:05:00Z', 'A minute ago'],
  ['2024-03-15T11:59:59.990Z', 'A minute ago'],
  ['2024-03-15T11:01:00Z', '59 minutes ago'],
  ['2024-03-14T12:01:00Z', '23 hours ago'],
  ['2024-03-14T12:00:00Z', 'Yesterday'],
  // Already Wednesday in India.
  ['2024-03-12T20:00:00Z', 'Wednesday'],
  ['2024-03-08T12:00:00Z', '3/08/2024'],
])('relative to noon on March 15, %s is "%s"', (date, expected) => {
  const toolkit = createToolkit({ selectedTimezone: 'Asia/Kolkata', showTimezone: true });
  expect(toolkit.formatRelativeDate(date, '2024-03-15T12:00:00Z')).toBe(expected);
});

// "zh-CHT" and "sr-RS" only work through `toStandardTag`: without it, Serbian months would be in
// Cyrillic.
test.each([
  ['zh-CHT', '3月', '1,234.5'],
  ['zh-Hans', '三月', '1,234.5'],
  ['sr-RS', 'mart', '1.234,5'],
  ['de-DE', 'März', '1.234,5'],
])('months and numbers are formatted in the locale %s', (localeFormattingKey, month, number) => {
  const toolkit = createToolkit({ localeFormattingKey, selectedTimezone: 'UTC' });
  expect(toolkit.formatDate('2024-03-05T12:00:00Z', { month: 'long' })).toBe(month);
  expect(toolkit.number(1234.5)).toBe(number);
});

test.each([
  ['a zone', { selectedTimezone: 'Mars/Olympus' }],
  ['a language', { localeFormattingKey: 'en_US!' }],
])('%s that `Intl` does not know is ignored', (_what, state) => {
  // The results are compared with those of an empty state, not with fixed texts, since the
  // device's zone determines the times.
  const write = (toolkit: ReturnType<typeof createToolkit>) => [
    toolkit.formatDateOrTimeRange('2024-03-05T12:00:00Z', '2024-03-05T13:00:00Z', DAY, TIME),
    toolkit.number(1234.5),
  ];
  expect(write(createToolkit(state))).toEqual(write(createToolkit({})));
});

// `null as never` gets past the type check, as data from outside may.
test.each(['soon', '', null as never])('the invalid date %p is formatted as an empty string', (date) => {
  const toolkit = createToolkit({ selectedTimezone: 'UTC' });
  const noon = '2024-03-05T12:00:00Z';
  expect(toolkit.formatDate(date, DAY)).toBe('');
  expect(toolkit.formatRelativeDate(date, noon)).toBe('');
  expect(toolkit.formatDateOrTimeRange(date, noon, DAY, TIME)).toBe('');
  // An invalid start empties the whole range, but an invalid end leaves the start.
  expect(plain(toolkit.formatTimeRange(noon, date, TIME))).toBe('12:00 PM');
});
