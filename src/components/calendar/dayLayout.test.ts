import { formatEndOfDay, formatStartOfDay } from '@/services/dates';
import { getCardContents } from './cards/cardContents';
import { getScheduleHours } from './dayGeometry';
import { type CalendarItem, layoutCalendarDay } from './dayLayout';

const START = '2030-05-14T00:00:00.000Z';
const END = '2030-05-14T23:59:59.999Z';

const at = (time: string) => new Date(time.includes('T') ? `${time}Z` : `2030-05-14T${time}Z`).toISOString();
const clock = (row: number) => `${Math.floor(row / 60)}:${String(row % 60).padStart(2, '0')}`;

/** Parses "A 09:00 10:00" as a session, and "a 09:00 10:00" as an appointment. */
function toItem(text: string): CalendarItem {
  const [id = '', start = '', end = ''] = text.split(' ');
  const __typename = id === id.toUpperCase() ? 'Session' : 'AttendeeAppointment';
  return { id, name: id, startTime: at(start), endTime: at(end), __typename };
}

const layOut = (items: string[], free = ['09:00', '17:00']) =>
  layoutCalendarDay(items.map(toItem), START, END, 10, ...(free.map(at) as [string, string]));

// biome-ignore format: a table
test.each([
  ['two items back to back', ['A 10:00 10:30', 'B 10:30 11:00'], ['A 10:00-10:29 in 0', 'B 10:30-10:59 in 0']],
  ['the longer item first', ['A 10:00 10:30', 'B 10:00 11:00'], ['B 10:00-10:59 in 0 beside A', 'A 10:00-10:29 in 1 beside B']],
  ['an appointment before a session', ['A 10:00 10:30', 'b 10:00 10:30'], ['b 10:00-10:29 in 0 beside A', 'A 10:00-10:29 in 1 beside b']],
  ['short items at their minimum height', ['A 10:00 10:01', 'B 23:57 2030-05-15T00:02'], ['A 10:00-10:09 in 0', 'B 23:57-23:59 in 0']],
  ['an item that began the day before', ['A 2030-05-13T23:00 01:00', 'B 2030-05-13T20:00 2030-05-13T23:59'], ['A 0:00-0:59 in 0']],
  ['an item that ended at midnight', ['A 2030-05-13T23:00 00:00'], ['A 0:00-0:09 in 0']],
  ['an item in the last half minute', ['A 23:59:45 2030-05-15T01:00'], ['A 23:59-23:59 in 0']],
  [
    'a chain of overlaps beside a hidden item',
    ['A 09:00 10:00', 'B 09:30 12:00', 'C 10:30 11:30', 'D 11:00 11:30', 'E 13:00 14:00'],
    ['A 9:00-9:59 in 0 beside B narrowed', 'B 9:30-11:59 in 1 beside A,C,D narrowed', 'C 10:30-11:29 in 0 beside B,D narrowed', 'E 13:00-13:59 in 0'],
  ],
])('lays out %s', (_name, items, expected) => {
  const described = layOut(items).itemSections.map((section) =>
    [
      `${section.item.id} ${clock(section.startRowIndex)}-${clock(section.endRowIndex)} in ${section.columnIndex}`,
      section.conflictingItemIds.size > 0 && `beside ${[...section.conflictingItemIds]}`,
      section.affectedByTruncation && 'narrowed',
    ].filter(Boolean).join(' '),
  );
  expect(described).toEqual(expected);
});

test('a new section counts the hidden items whenever they change', () => {
  expect(layOut(['A 09:00 10:30', 'B 09:30 10:30', 'C 10:00 11:00']).truncatedSections).toMatchObject([
    { startRowIndex: 600, endRowIndex: 629, itemIds: new Set(['A', 'B', 'C']), excessItemCount: 1 },
    { startRowIndex: 630, endRowIndex: 659, itemIds: new Set(['C']), excessItemCount: -1 },
  ]);
});

// biome-ignore format: a table
test.each([
  [[], [['540:1020', '09:00', '17:00', 480]]],
  [['A 09:00 12:00', 'B 13:00 18:00'], [['720:779', '12:00', '13:00', 60]]],
  [['A 10:00 10:05'], [['540:599', '09:00', '10:00', 60], ['610:1020', '10:05', '17:00', 410]]],
  [['A 07:00 08:00', 'B 10:00 18:00'], [['540:599', '08:00', '10:00', 60]]],
] as [string[], [string, string, string, number][]][])('finds the free time between the items %j', (items, gaps) => {
  expect(layOut(items).freeTimeSections).toMatchObject(
    gaps.map(([id, start, end, duration]) => ({ id, startTime: at(start), endTime: at(end), duration })),
  );
});

test.each([
  ['Europe/Berlin', '2030-03-31T10:00:00+02:00', 23, '2030-03-30T23:00:00.000Z', 540],
  ['Europe/Berlin', '2030-10-27T10:00:00+01:00', 25, '2030-10-26T22:00:00.000Z', 660],
  ['Asia/Kolkata', '2030-05-14T10:00:00+05:30', 24, '2030-05-13T18:30:00.000Z', 600],
  ['America/St_Johns', '2030-05-14T10:00:00-02:30', 24, '2030-05-14T02:30:00.000Z', 600],
])(
  'in the time zone %s, an item at %s is in the row of its hour',
  (zone, startTime, hourCount, firstHour, row) => {
    const day = [formatStartOfDay(startTime, zone), formatEndOfDay(startTime, zone)] as const;
    const hours = getScheduleHours(...day, zone);
    const item = { id: 'A', name: 'A', startTime, endTime: startTime };
    expect([hours.length, hours[0]]).toEqual([hourCount, firstHour]);
    expect(layoutCalendarDay([item], ...day, 10).itemSections[0]?.startRowIndex).toBe(row);
    expect(hours[row / 60]).toBe(new Date(startTime).toISOString());
  },
);

test.each([
  [26, 1, false, false, 1],
  [41, 1, true, false, 1],
  [56, 1, true, false, 2],
  [41, 1.2, false, false, 2],
  [86, 1, true, true, 3],
  [86, 1.2, true, false, 3],
  [86, 2, true, false, 1],
  [131, 1.5, true, true, 3],
])(
  'a card of %d points at font scale %d shows only the texts that fit',
  (height, fontScale, showsTimeRange, showsLocation, nameLines) => {
    expect(getCardContents(height, fontScale)).toMatchObject({ showsTimeRange, showsLocation, nameLines });
  },
);
