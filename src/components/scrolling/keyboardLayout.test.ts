import { getDistanceToField, getOverlap } from './keyboardLayout';

const view = { top: 100, height: 600 };

test.each([
  ['over the view', 500, 200],
  ['below the view', 750, 0],
  ['that is hidden', undefined, 0],
])('the overlap of a keyboard %s', (_, keyboardTop, overlap) => {
  expect(getOverlap(view, keyboardTop)).toBe(overlap);
});

test.each([
  ['in sight', 440, 0],
  ['behind the keyboard', 480, 30],
  ['above the view', 60, -390],
])('the distance to a field %s', (_, top, distance) => {
  expect(getDistanceToField({ top, height: 50 }, view, 200)).toBe(distance);
});
