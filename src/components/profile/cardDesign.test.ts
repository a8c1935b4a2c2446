import { fitLogo, toValidCardDesign } from './cardDesign';

test('unknown values of a card design are replaced by their defaults', () => {
  expect(toValidCardDesign({ border: 'STRAIGHT', alignment: 'left', eventBranding: null })).toEqual({
    border: 'STRAIGHT',
    alignment: 'CENTER',
    eventBranding: 'EVENT_ICON',
  });
});

test.each([
  [336, 108, 112, 36],
  [100, 100, 36, 36],
  [400, 50, 112, 14],
])('a logo of %d by %d is drawn %d by %d', (width, height, drawnWidth, drawnHeight) => {
  expect(fitLogo({ width, height })).toEqual({
    width: expect.closeTo(drawnWidth),
    height: expect.closeTo(drawnHeight),
  });
});
