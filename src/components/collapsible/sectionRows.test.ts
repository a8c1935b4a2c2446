import { findItemRow, toSectionRows } from './sectionRows';

const sections = [
  { title: 'A', data: ['Abara', 'Ahlgren'] },
  { title: 'B', data: [] },
  { title: 'C', data: ['Castro'] },
];
const getKey = (name: string) => name;

test.each([
  [{ hasHeaders: true, hasGaps: true }, 'header item item gap header gap header item'],
  [{ hasHeaders: false, hasGaps: false }, 'item item item'],
])('turns sections into rows with %j', (parts, kinds) => {
  const rows = toSectionRows(sections, { ...parts, getKey });
  expect(rows.map(({ kind }) => kind).join(' ')).toBe(kinds);
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
});

test('finds the row of an item by its section and index', () => {
  const rows = toSectionRows(sections, { hasHeaders: true, hasGaps: true, getKey });
  expect(findItemRow(rows, sections[2], 0)).toBe(7);
  expect(findItemRow(rows, sections[1], 0)).toBe(-1);
});
