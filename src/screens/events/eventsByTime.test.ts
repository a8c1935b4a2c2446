import {
  combineDownloadedAndVisibleEvents,
  type EventListItem,
  type EventsByTime,
  separateCurrentUpcomingAndPastEvents,
  sortEventsByTimeOverride,
} from './eventsByTime';

const item = (id: string, startDate?: string, endDate?: string): EventListItem => ({
  environment: 'production',
  info: { id, startDate, endDate },
});

const ids = (lists?: EventsByTime) =>
  lists &&
  Object.fromEntries(Object.entries(lists).map(([time, list]) => [time, list.map(({ info }) => info.id)]));

test.each([
  ['2001-01-01', '2001-01-02', 'past'],
  ['2001-01-01', '2999-01-01', 'current'],
  ['2999-01-01', '2999-01-02', 'upcoming'],
  ['2001-01-01', undefined, 'current'],
  ['soon', '2999-01-01', 'current'],
] as const)('an event from %s to %s is %s', (startDate, endDate, time) => {
  expect(separateCurrentUpcomingAndPastEvents([{ startDate, endDate }])[time]).toHaveLength(1);
});

test('events are grouped by the time that a developer has set, without those that start exactly then', () => {
  const past = [item('a', '2020-01-01', '2020-01-02'), item('b', '2020-01-04', '2020-01-06')];
  const current = [item('c', '2020-01-05', '2020-01-06'), item('d', '2020-01-07', '2020-01-08')];
  expect(ids(sortEventsByTimeOverride({ past, current }, new Date('2020-01-05')))).toEqual({
    past: ['a'],
    current: ['b'],
    upcoming: ['d'],
  });
});

const [early, late] = [item('early', '2030-01-01'), item('late', '2030-02-01')];

test.each([
  ['nothing', undefined, {}, undefined],
  ['an empty list', { upcoming: [] }, undefined, { upcoming: [] }],
  [
    'both, by their start',
    { upcoming: [late] },
    { upcoming: [late, early] },
    { upcoming: ['early', 'late'] },
  ],
  [
    'an event whose dates were moved',
    { past: [late] },
    { upcoming: [early, late] },
    { past: ['late'], upcoming: ['early'] },
  ],
])('merging downloaded and offered events: %s', (_case, downloaded, visible, expected) => {
  expect(ids(combineDownloadedAndVisibleEvents(downloaded, visible))).toEqual(expected);
});
