/*
 * Checks the keyboard geometry with a view that spans 100 to 700.
 */
import { getDistanceToField, getOverlap } from './keyboardLayout';

const view = { top: 100, height: 600 };

test.each([
  ['over the view', 500, 200],
  ['below the view', 750, 0],
  ['that is hidden', undefined, 0],
])('a keyboard %s, with its top at %s, covers %i points', (_, keyboardTop, overlap) => {
  expect(getOverlap(view, keyboardTop)).toBe(overlap);
});

// With 200 covered, the free part ends at 500. A field at 480 ends at 530, hence 30.
test.each([
  ['in sight', 440, 0],
  ['behind the keyboard', 480, 30],
  ['above the view', 60, -390],
])('for a field %s, with its top at %i, the view scrolls by %i points', (_, top, distance) => {
  expect(getDistanceToField({ top, height: 50 }, view, 200)).toBe(distance);
});
