import { clampOffset, clampScale, getFitScale } from './photoGeometry';

const phone = { width: 390, height: 844 };
const large = { width: 4000, height: 3000 };
const small = { width: 400, height: 300 };

test('the fit scale shows the whole photo in the window', () => {
  expect(getFitScale(large, phone)).toBe(0.0975);
  expect(getFitScale({ width: 100, height: 1688 }, phone)).toBe(0.5);
});

test.each([
  [large, 0.01, 0.0975],
  [large, 9, 5],
  [small, 0.01, 0.1],
  [small, 9, 3],
])('for the photo %j, the scale %d is limited to %d', (photo, scale, kept) => {
  expect(clampScale(scale, photo, phone)).toBe(kept);
});

test.each([
  ['narrower than the window', 50, 0.5, 0],
  ['dragged past its left edge', 500, 2, 102.5],
  ['dragged past its right edge', -500, 2, -102.5],
  ['dragged inside the window', 60, 2, 60],
])('a photo %s has an offset within its limits', (_, offset, scale, kept) => {
  expect(clampOffset(offset, scale, small.width, phone.width)).toBe(kept);
});
