/*
 * Checks the zone names in formatted dates, with the built-in `formatToParts` and with a
 * substitute that behaves as on iOS. The suite swaps that method on the shared prototype, which
 * affects all formatters, and puts it back afterwards. The last test replaces the `DateTimeFormat`
 * constructor instead, to imitate outdated time zone rules.
 */
import { getUtcOffest } from '@/services/dates';
import { formatToPartsAsIos } from '@/testing/formatToPartsAsIos';
import { getTimezoneName } from './getTimezoneName';
import { formatZonedDate, formatZonedDateToParts } from './zonedFormats';

const SUMMER = '2024-07-01T08:00:00Z';

/**
 * Must be read before the suite swaps the method, since `afterAll` restores this reference.
 */
const { formatToParts } = Intl.DateTimeFormat.prototype;

describe.each([
  ['Android', formatToParts],
  ['iOS', formatToPartsAsIos],
])('on %s', (_phone, formatAsPhone) => {
  beforeAll(() => {
    Intl.DateTimeFormat.prototype.formatToParts = formatAsPhone;
  });
  afterAll(() => {
    Intl.DateTimeFormat.prototype.formatToParts = formatToParts;
  });

  // 8:00 UTC in July is 10:00 in Berlin and 13:30 in Kolkata. The row without a label expects the
  // name from `Intl`.
  test.each([
    ['en-US', 'Europe/Berlin', 'short', 'CEST', '10:00 AM CEST'],
    ['en-US', 'Europe/Berlin', 'long', 'Berlin Time', '10:00 AM Berlin Time'],
    ['en-US', 'Asia/Kolkata', 'short', undefined, '1:30 PM GMT+5:30'],
    ['es-ES', 'Europe/Berlin', 'long', 'hora de Berlín', '10:00 hora de Berlín'],
    ['zh-CN', 'Asia/Kolkata', 'short', 'IST', 'IST 13:30'],
  ] as const)('in %s, a time in %s has its %s label %s', (locale, timezone, length, label, text) => {
    const format = { locale, timezone, timezoneLabels: { [timezone]: { [length]: label } } };
    const options = { hour: 'numeric', minute: '2-digit', timeZoneName: length } as const;
    // `Intl` can put a narrow no-break space before AM or PM, which would not equal the plain
    // space in the table.
    expect(formatZonedDate(SUMMER, format, options).replace('\u202f', ' ')).toBe(text);
    const parts = formatZonedDateToParts(SUMMER, format, options);
    // The name must be exactly one part, even where the phone splits "GMT+5:30" into several.
    const names = parts.filter(({ type }) => type === 'timeZoneName');
    expect(names.map(({ value }) => value)).toEqual([label ?? 'GMT+5:30']);
  });

  test.each([
    ['en-US', 'short', 'GMT+5:30'],
    ['en-US', 'long', 'India Standard Time'],
    ['fi-FI', 'short', 'UTC+5.30'],
  ] as const)('in %s, a zone without a label gets its %s name from `Intl`', (locale, length, name) => {
    expect(getTimezoneName(locale, 'Asia/Kolkata', length)).toBe(name);
  });
});

test('phones that still have summer time in Mexico show the right time', () => {
  // Keeps the real constructor for use inside the mock, which would otherwise call itself without
  // end.
  const { DateTimeFormat } = Intl;
  const timezone = 'America/Mexico_City';
  // Chicago has the summer time that Mexico City had until 2022.
  const withOldRules = jest.spyOn(Intl, 'DateTimeFormat').mockImplementation((locale, options) => {
    const timeZone = options?.timeZone === timezone ? 'America/Chicago' : options?.timeZone;
    return new DateTimeFormat(locale, { ...options, timeZone });
  });
  const options = { hour: 'numeric', timeZoneName: 'short' } as const;
  // By Chicago's summer time, 16:00 UTC would be 11 AM. Mexico City is six hours behind UTC, so 10
  // AM is right.
  const text = formatZonedDate('2030-07-01T16:00Z', { locale: 'en-US', timezone }, options);
  expect(text.replace('\u202f', ' ')).toBe('10 AM CST');
  expect(getUtcOffest(timezone, '2030-07-01T16:00Z')).toBe(6);
  withOldRules.mockRestore();
});
