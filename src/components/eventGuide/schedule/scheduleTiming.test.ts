import { findUpNext } from './scheduleTiming';

const at = (time: string) => new Date(`2030-05-01T${time}`);

const item = (hours: string) => {
  const [start = '', end = ''] = hours.split('-');
  return { hours, startTime: at(start).toISOString(), endTime: at(end).toISOString() };
};

test.each([
  ['my session, before the day', '09:00', ['10:00-11:00', '10:30-11:00'], ['10:30-11:00'], ['10:30-11:00']],
  ['free time, with mine far off', '09:00', ['10:00-11:00', '11:30-12:00'], ['11:30-12:00'], 'freeTime'],
  ['nothing, long before the day', '09:00', ['11:30-12:00'], [], undefined],
  ['mine in exactly two hours', '09:00', ['11:00-12:00'], ['11:00-12:00'], ['11:00-12:00']],
  ['nothing a moment earlier', '08:59:59.999', ['11:00-12:00'], ['11:00-12:00'], undefined],
  ['nothing once all has started', '10:00', ['10:00-11:00'], ['10:00-11:00'], undefined],
  ['free time of a quarter of an hour', '10:30', ['10:00-10:45', '11:00-12:00'], [], 'freeTime'],
  ['nothing for a shorter gap', '10:30', ['10:00-10:45', '10:59-12:00'], [], undefined],
  [
    'nothing while a long one overlaps',
    '10:30',
    ['09:00-11:30', '10:00-10:45', '11:00-12:00'],
    [],
    undefined,
  ],
  ['free time in a break', '10:50', ['10:00-10:45', '10:55-12:00'], [], 'freeTime'],
  [
    'all of mine that start in one minute',
    '09:00',
    ['10:00-11:00'],
    ['10:00-11:00', '10:00:30-10:30', '10:01-11:00'],
    ['10:00-11:00', '10:00:30-10:30'],
  ],
])('up next: %s', (_, now, all, mine, expected) => {
  const next = findUpNext(all.map(item), mine.map(item), at(now));
  expect(Array.isArray(next) ? next.map(({ hours }) => hours) : next).toEqual(expected);
});
