/*
 * Checks the pure calculations behind the floor plan with plain numbers, without rendering
 * anything: fitting the image, shifting and lifting pins, and placing the tooltip.
 */
import { fitImage, getCoveredHeight, getEdgeShift, toImagePoint } from './geometry';
import { getTouchedPinPosition, placeTooltip } from './tooltipPlacement';

/**
 * Leaves 800 - 100 - 40 - 30 = 630 points of height for the plan, which the tall plan below fills
 * exactly.
 */
const viewport = { width: 400, height: 800, headerHeight: 100, topInset: 40, bottomInset: 30 };

test.each([
  ['a wide picture to the width', 1600, 1200, 400, 300],
  ['a tall one to the height', 1000, 3000, 200, 600],
  ['a small one not at all', 200, 100, 200, 100],
])('scales %s, together with its markers', (_, width, height, shownWidth, shownHeight) => {
  // For the wide picture, the smallest of 1, 400 / 1600 and 600 / 1200 is 0.25, which gives 400 x
  // 300.
  const image = fitImage({ width, height }, { width: 400, height: 600 });
  expect(image).toMatchObject({ width: shownWidth, height: shownHeight });
  // Markers count `y` upwards from the top, so the bottom right corner has a negative `y`.
  expect(toImagePoint({ x: width, y: -height }, image)).toEqual({ x: shownWidth, y: shownHeight });
});

test.each([
  ['not in the middle', { x: 200, y: 100 }, { width: 400, height: 300 }, { x: 0, y: 0 }],
  ['from the left', { x: 0, y: 0 }, { width: 400, height: 300 }, { x: 26, y: 0 }],
  ['from the right', { x: 400, y: 300 }, { width: 400, height: 300 }, { x: -26, y: 0 }],
  ['from the bottom of a tall plan', { x: 0, y: 630 }, { width: 200, height: 630 }, { x: 0, y: -26 }],
])('a pin at an edge is moved inwards: %s', (_, point, image, shift) => {
  // Only a side that fills its room is shifted: the plan 300 high moves pins sideways only, and
  // the one 200 wide only vertically.
  expect(getEdgeShift(point, image, viewport)).toEqual(shift);
});

test.each([
  ['not for a pin above it', 200, 0],
  ['for a pin beneath it', 500, 202],
])('the floor plan is lifted above the bottom sheet: %s', (_, y, height) => {
  const view = { width: 400, height: 600 };
  // The lower pin ends at 50 + 500 + 52 = 602, and the sheet starts at 400, so 202 are covered.
  // The upper one ends at 302.
  expect(getCoveredHeight({ x: 0, y }, { width: 400, height: 500 }, view, 200)).toBe(height);
});

// Offsets count from the pin's top left corner. In the first case, `left` is 11.9 - 100 / 2 and
// `top` is -20 - 30.
test.each([
  ['above, centred', 200, 400, -38.1, -50, 'down'],
  ['above, near the right', 370, 400, -67.8, -50, 'down'],
  ['above, near the left', 40, 400, -11.9, -50, 'down'],
  ['below, in the left corner', 10, 150, 10, 48.1, 'up'],
  ['below, in the right corner', 390, 150, -89.8, 48.1, 'up'],
  ['below the header', 200, 150, -35.9, 48.1, 'up'],
  ['right of a pin at the left edge', 10, 400, 44, -3.1, 'left'],
  ['left of a pin at the right edge', 390, 400, -119.9, 1.1, 'right'],
])('the tooltip is placed %s', (_, x, y, left, top, direction) => {
  expect(placeTooltip({ x, y }, { width: 100, height: 30 }, viewport)).toMatchObject({
    tooltip: { left: expect.closeTo(left), top: expect.closeTo(top) },
    tail: { direction },
  });
});

test("a pin's centre is taken from a touch only if all of its coordinates are known", () => {
  const touch = { pageX: 100, pageY: 200, locationX: 2, locationY: 22 };
  expect(getTouchedPinPosition(touch)).toEqual({ x: 110, y: 190 });
  // A coordinate of 0 counts as unknown.
  expect(getTouchedPinPosition({ ...touch, locationX: 0 })).toBeUndefined();
});
