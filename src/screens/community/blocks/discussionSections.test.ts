import { toDiscussionSections } from './discussionSections';

const discussion = (id: string) => ({
  id,
  textStatus: id.includes('over') ? 'OVER' : id.includes('soon') ? 'UPCOMING' : 'ACTIVE',
  isFeatured: id.includes('featured'),
  hasVisited: id === 'visited',
  isRecommended: id === 'recommended',
});

test.each([
  ['a soon b c d', { active: 'a b c' }],
  ['plain recommended visited', { active: 'visited recommended plain' }],
  ['soon1 soon2 visited featured', { featured: 'featured', active: 'visited', upcoming: 'soon1' }],
  ['soon featured-soon', { featured: 'featured-soon', upcoming: 'soon' }],
  ['over featured-over', {}],
])('the three most relevant discussions of "%s" are shown in their sections', (ids, expected) => {
  const sections = toDiscussionSections(ids.split(' ').map(discussion));
  const shown = sections.map(({ tag, data }) => [tag, data.map(({ id }) => id).join(' ')]);
  expect(Object.fromEntries(shown)).toEqual(expected);
});
