import { getOffsetToShow } from './scrollIntoView';

const MARGIN = 8;

test.each([
  ['the first chip of a scrolled row', { start: 8, width: 60 }, 120, 0],
  ['a chip cut off at the left', { start: 100, width: 60 }, 110, 92],
  ['a chip cut off at the right', { start: 280, width: 60 }, 0, 48],
  ['a chip in view', { start: 100, width: 60 }, 50, undefined],
  ['a chip wider than the row, from behind', { start: 100, width: 400 }, 120, 92],
])('returns the scroll offset that shows %s', (_, chip, offset, expected) => {
  expect(getOffsetToShow(chip, { offset, width: 300 }, MARGIN)).toBe(expected);
});
