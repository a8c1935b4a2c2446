import { formatDate } from '@/services/dates';

// A day is a grid with a row for each minute since its start. It has 1440 rows, or 1380 or 1500 when the clocks
// change.

export interface CalendarItem {
  id: string;
  name: string;
  startTime: string;
  endTime: string;
  __typename?: string;
}

/** An item whose times are limited to the day. `itemStartTime` and `itemEndTime` are its full times. */
export type PlacedItem<Item extends CalendarItem = CalendarItem> = Item & {
  itemStartTime: string;
  itemEndTime: string;
};

/** A range of rows, including the first and the last one. */
export interface RowRange {
  startRowIndex: number;
  endRowIndex: number;
}

interface Placement<Item extends CalendarItem> extends RowRange {
  item: PlacedItem<Item>;
  columnIndex: number;
}

export interface ItemSection<Item extends CalendarItem = CalendarItem> extends Placement<Item> {
  type: 'Item';
  conflictingItemIds: Set<string>;
  /** Whether a chain of overlaps connects the item with one that has no card. */
  affectedByTruncation: boolean;
}

export interface TruncatedSection extends RowRange {
  type: 'Truncated';
  itemIds: Set<string>;
  /**
   * How many more items there are than visible columns. A hidden item can last longer than the items in the visible
   * columns. Then the section for the rest of its time has no more items than columns, and the number is 0 or negative.
   */
  excessItemCount: number;
}

export interface FreeTimeSection extends RowRange {
  type: 'FreeTime';
  id: string;
  startTime: string;
  endTime: string;
  /** In minutes. */
  duration: number;
}

interface Calendar<Item extends CalendarItem> {
  startTime: string;
  /** The columns of each row. Columns to the left of an item may be empty. */
  rows: (PlacedItem<Item> | undefined)[][];
  /** The items of the day, sorted by their start. */
  placements: Placement<Item>[];
}

const MINUTE = 60_000;
const VISIBLE_COLUMNS = 2;

/** Types of items in the order in which they are sorted. All other types come first. */
const KINDS = ['AttendeeAppointment', 'Session'];

export const compareCalendarKinds = (a: { __typename?: string }, b: { __typename?: string }): number =>
  KINDS.indexOf(a.__typename ?? '') - KINDS.indexOf(b.__typename ?? '');

const compareCalendarItems = (a: CalendarItem, b: CalendarItem): number =>
  Date.parse(a.startTime) - Date.parse(b.startTime) ||
  Date.parse(b.endTime) - Date.parse(a.endTime) ||
  compareCalendarKinds(a, b) ||
  a.name.localeCompare(b.name);

const rowAt = (time: string, dayStart: string) =>
  Math.round((Date.parse(time) - Date.parse(dayStart)) / MINUTE);

const later = (one: string, other: string) => (Date.parse(one) < Date.parse(other) ? other : one);
const earlier = (one: string, other: string) => (Date.parse(one) > Date.parse(other) ? other : one);

/** Whether the item overlaps or touches the day. An item with invalid times is on no day. */
export const isOnDay = ({ startTime, endTime }: CalendarItem, dayStart: string, dayEnd: string): boolean =>
  Date.parse(endTime) >= Date.parse(dayStart) && Date.parse(startTime) <= Date.parse(dayEnd);

function createCalendar<Item extends CalendarItem>(
  items: readonly Item[],
  dayStart: string,
  dayEnd: string,
  minimumMinutes: number,
): Calendar<Item> {
  const rows: Calendar<Item>['rows'] = Array.from({ length: rowAt(dayEnd, dayStart) }, () => []);
  const lastRow = rows.length - 1;

  function place(item: PlacedItem<Item>): Placement<Item> {
    const startRowIndex = Math.min(rowAt(item.startTime, dayStart), lastRow);
    const end = Math.max(rowAt(item.endTime, dayStart), startRowIndex + minimumMinutes);
    const endRowIndex = Math.min(end - 1, lastRow);
    // Items are placed in the order of their start, so a column that is free in the first row is free in all rows.
    let columnIndex = 0;
    while (rows[startRowIndex]?.[columnIndex]) columnIndex += 1;
    for (const columns of rows.slice(startRowIndex, endRowIndex + 1)) columns[columnIndex] = item;
    return { item, startRowIndex, endRowIndex, columnIndex };
  }

  const placements = items
    .filter((item) => isOnDay(item, dayStart, dayEnd))
    .map((item) => ({
      ...item,
      startTime: later(item.startTime, dayStart),
      endTime: earlier(item.endTime, dayEnd),
      itemStartTime: item.startTime,
      itemEndTime: item.endTime,
    }))
    .sort(compareCalendarItems)
    .map(place);
  return { startTime: dayStart, rows, placements };
}

const shareRows = (one: RowRange, other: RowRange) =>
  one.startRowIndex <= other.endRowIndex && other.startRowIndex <= one.endRowIndex;

function getItemSections<Item extends CalendarItem>({ placements }: Calendar<Item>): ItemSection<Item>[] {
  const conflictsOf = (placement: Placement<Item>) =>
    placements.filter((other) => other !== placement && shareRows(placement, other));

  // The loop below adds items to this set while it iterates over the set, and so follows the overlaps of the hidden
  // items.
  const affected = new Set(placements.filter(({ columnIndex }) => columnIndex >= VISIBLE_COLUMNS));
  for (const placement of affected) for (const other of conflictsOf(placement)) affected.add(other);

  return placements
    .filter(({ columnIndex }) => columnIndex < VISIBLE_COLUMNS)
    .map((placement) => ({
      ...placement,
      type: 'Item',
      conflictingItemIds: new Set(conflictsOf(placement).map(({ item }) => item.id)),
      affectedByTruncation: affected.has(placement),
    }));
}

function getTruncatedSections({ rows }: Calendar<CalendarItem>): TruncatedSection[] {
  const sections: TruncatedSection[] = [];
  rows.forEach((columns, row) => {
    if (columns.length <= VISIBLE_COLUMNS) return;
    const ids = columns.filter((item) => item !== undefined).map(({ id }) => id);
    const last = sections.at(-1);
    const hasSameItems = last?.itemIds.size === ids.length && ids.every((id) => last.itemIds.has(id));
    if (hasSameItems && last.endRowIndex === row - 1) last.endRowIndex = row;
    else {
      sections.push({
        type: 'Truncated',
        startRowIndex: row,
        endRowIndex: row,
        itemIds: new Set(ids),
        excessItemCount: ids.length - VISIBLE_COLUMNS,
      });
    }
  });
  return sections;
}

function getFreeTimeSections(
  { startTime: dayStart, rows, placements }: Calendar<CalendarItem>,
  freeTimeStart = formatDate(Date.now()),
  freeTimeEnd = formatDate(Date.now()),
): FreeTimeSection[] {
  const first = rowAt(freeTimeStart, dayStart);
  const last = rowAt(freeTimeEnd, dayStart);
  const timeAt = (row: number) => formatDate(Date.parse(dayStart) + row * MINUTE);

  const runs: RowRange[] = [];
  rows.forEach((columns, row) => {
    if (columns.length > 0 || !(row >= first && row <= last)) return;
    const run = runs.at(-1);
    if (run?.endRowIndex === row - 1) run.endRowIndex = row;
    else runs.push({ startRowIndex: row, endRowIndex: row });
  });

  return runs.map(({ startRowIndex, endRowIndex }, position) => {
    // The free time starts when the items before it end, even if the card of a short item reaches further.
    const previousRun = runs[position - 1]?.endRowIndex ?? -1;
    const ends = placements
      .filter((placement) => placement.startRowIndex > previousRun && placement.startRowIndex < startRowIndex)
      .map(({ item }) => item.itemEndTime);
    const endRow = endRowIndex === last ? endRowIndex : endRowIndex + 1;
    return {
      type: 'FreeTime',
      id: `${startRowIndex}:${endRowIndex}`,
      startRowIndex,
      endRowIndex,
      startTime: ends.length > 0 ? ends.reduce(later) : timeAt(startRowIndex),
      endTime: timeAt(endRow),
      duration: endRow - startRowIndex,
    };
  });
}

/**
 * Returns the sections of a day: its items, the rows in which more items overlap than fit, and the free time between
 * items.
 */
export function layoutCalendarDay<Item extends CalendarItem>(
  items: readonly Item[],
  dayStart: string,
  dayEnd: string,
  minimumMinutes: number,
  freeTimeStart?: string,
  freeTimeEnd?: string,
) {
  const calendar = createCalendar(items, dayStart, dayEnd, minimumMinutes);
  return {
    itemSections: getItemSections(calendar),
    truncatedSections: getTruncatedSections(calendar),
    freeTimeSections: getFreeTimeSections(calendar, freeTimeStart, freeTimeEnd),
  };
}
