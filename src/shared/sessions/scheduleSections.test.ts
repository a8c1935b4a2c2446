/*
 * Pins down how instants map to days in New York time, for the sections of the session list as
 * well as for the ranges of the stored date filter. The tests share one event whose second day
 * lasts only 23 hours, so adding 24 hours to the start of that day would miss its end.
 */
import { formatScheduleFilters } from './scheduleFilters';
import { formatAllSessionsListData } from './scheduleSections';

const ZONE = 'America/New_York';
// Daylight saving time begins on the event's second day.
const event = { eventStartDate: '2030-03-09T14:00:00.000Z', eventEndDate: '2030-03-10T22:00:00.000Z' };

test('sessions are grouped by day, with a header for each start time, or for each day outside the event', () => {
  // Midnight in New York is 05:00 UTC on 9 March and 04:00 UTC on 11 March. So 04:30 on the 9th is
  // still before the event, and 03:59 on the 11th still belongs to its second day. The sessions at
  // 14:00:00 and 14:00:40 share a minute, and therefore a header.
  const sessions = [
    '09T03:00:00',
    '09T04:30:00',
    '09T14:00:00',
    '09T14:00:40',
    '11T03:59:00',
    '11T04:00:00',
  ].map((start) => ({ startTime: `2030-03-${start}.000Z` }));
  const sections = formatAllSessionsListData(sessions, event, ZONE);
  expect(sections.map(({ title, data }) => [title, ...data.map(({ header }) => header)])).toEqual([
    ['before', '2030-03-08T05:00:00.000Z', undefined],
    ['2030-03-09T05:00:00.000Z', '2030-03-09T14:00:00.000Z', undefined],
    ['2030-03-10T05:00:00.000Z', '2030-03-11T03:59:00.000Z'],
    ['after', '2030-03-11T04:00:00.000Z'],
  ]);
});

test('a session that has just been moved is listed at its new time', () => {
  const at = (start: string) => ({ startTime: `2030-03-${start}:00:00.000Z` });
  const [moved, ...others] = [at('10T20'), at('09T15'), at('09T16'), at('10T15')] as const;
  const sections = formatAllSessionsListData([moved, ...others], event, ZONE);
  expect(sections.flatMap(({ data }) => data)).toMatchObject([...others, moved]);
});

test.each([
  ['before', { end: '2030-03-09T04:59:59.999Z' }],
  ['after', { start: '2030-03-11T04:00:00.000Z' }],
  ['2030-03-10T05:00:00.000Z', { start: '2030-03-10T05:00:00.000Z', end: '2030-03-11T03:59:59.999Z' }],
  // Midnight in India, where the day was selected.
  ['2030-03-08T18:30:00.000Z', { start: '2030-03-09T05:00:00.000Z', end: '2030-03-10T04:59:59.999Z' }],
])('the stored day %s filters sessions by %j', (day, range) => {
  const { dates } = formatScheduleFilters({ date: [day] }, event.eventStartDate, event.eventEndDate, ZONE);
  expect(dates).toEqual([range]);
});
