import { findVenueMap } from './floorPlans';

const plan = (id: string, fields = {}) => ({
  id,
  name: id,
  isVisible: true,
  image: { url: `${id}.png` },
  ...fields,
});

test.each([
  ['the venue image if there are no floor plans', [], 'venue.png'],
  ['nothing if no floor plan is featured', [plan('hall')], undefined],
  [
    'the first featured floor plan that is visible',
    [plan('cellar', { isFeatured: true, isVisible: false }), plan('hall', { isFeatured: true })],
    'hall.png',
  ],
])('the venue map shows %s', (_, floorPlans, expected) => {
  expect(findVenueMap(floorPlans, { imageURL: 'venue.png' })?.imageURL).toBe(expected);
});
