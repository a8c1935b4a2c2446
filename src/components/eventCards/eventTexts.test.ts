/*
 * Checks the date and address texts of the event cards against tables of inputs and expected
 * results.
 */
import { formatAddress, formatDateRange, formatShortLocation, formatSpokenDateRange } from './eventTexts';

// The first two rows have the same instants, but 23:30 UTC is 00:30 on the next day in Berlin.
// Likewise, 03:00 UTC on December 31 is still 22:00 on December 30 in New York. A missing end
// counts as the start, while an invalid start empties the text.
test.each([
  ['2024-03-05T08:00Z', '2024-03-05T23:30Z', 'UTC', 'Mar 5, 2024'],
  ['2024-03-05T08:00Z', '2024-03-05T23:30Z', 'Europe/Berlin', 'Mar 5 - 6, 2024'],
  ['2024-03-30T08:00Z', '2024-04-02T08:00Z', 'UTC', 'Mar 30 - Apr 2, 2024'],
  ['2023-12-31T03:00Z', '2024-01-02T18:00Z', 'America/New_York', 'Dec 30, 2023 - Jan 2, 2024'],
  ['2023-03-05T08:00Z', '2024-03-05T08:00Z', 'UTC', 'Mar 5, 2023 - Mar 5, 2024'],
  ['2024-03-05T08:00Z', undefined, 'UTC', 'Mar 5, 2024'],
  ['soon', '2024-03-05T08:00Z', 'UTC', ''],
])('the dates from %s to %s in the time zone %s are written as "%s"', (start, end, zone, text) => {
  expect(formatDateRange(start, end, zone)).toBe(text);
});

test('the text for screen readers contains both dates, even if they are the same', () => {
  expect(formatSpokenDateRange('2024-03-05T08:00Z', '2024-03-05T18:00Z', 'UTC')).toBe(
    'March 5, 2024-March 5, 2024',
  );
});

// The short location prefers the state to the country, hence "Austin, TX" without "USA".
test.each([
  [{}, undefined, ''],
  [{ address3: 'Gate C' }, ['Gate C'], ''],
  [{ city: 'Berlin', countryName: 'Germany' }, ['Berlin, Germany'], 'Berlin, Germany'],
  [
    {
      location: 'Hall',
      address2: 'East',
      address3: 'Gate C',
      city: 'Austin',
      state: 'TX',
      countryName: 'USA',
    },
    ['Hall', 'East, Gate C', 'Austin, TX, USA'],
    'Austin, TX',
  ],
])('formats the address %j', (address, lines, short) => {
  expect([formatAddress(address), formatShortLocation(address)]).toEqual([lines, short]);
});
