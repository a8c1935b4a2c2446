import { filterDiscussions } from './filterDiscussions';

test.each([
  ['ACTIVE,featured,visited UPCOMING,featured OVER,featured', 'featured:2'],
  [
    'UPCOMING ACTIVE ACTIVE,visited,recommended ACTIVE,featured',
    'featured:1 0visited:1 1active:1 2upcoming:1',
  ],
  ['ACTIVE,recommended UPCOMING,visited', '0recommended:1 1upcoming:1'],
])('the discussions "%s" are grouped into sections', (listed, expected) => {
  const discussions = listed.split(' ').map((traits) => ({
    textStatus: traits.split(',')[0],
    isFeatured: traits.includes('featured'),
    hasVisited: traits.includes('visited'),
    isRecommended: traits.includes('recommended'),
  }));
  const sections = filterDiscussions(discussions, String);
  expect(
    sections.map(({ sectionIndex = '', tag, data }) => `${sectionIndex}${tag}:${data.length}`).join(' '),
  ).toBe(expected);
});
