import type { Translate } from '@/localization/translate';
import { orderBlocks } from './blockOrder';
import { toDiscussionSections } from './blocks/discussionSections';
import { toRecommendationRows } from './recommendations/recommendationRows';

test.each([
  [true, false, 'ATTENDEE DISCUSSIONS CONNECTIONS'],
  [true, true, 'ATTENDEE CONNECTIONS DISCUSSIONS'],
  [false, true, 'CONNECTIONS DISCUSSIONS'],
])('attendee list %s, invitations %s: %s', (ATTENDEE, hasInvitations, expected) => {
  const isShown = { ATTENDEE, DISCUSSIONS: true, RECOMMENDATIONS: false, PROFILE: false, CONNECTIONS: true };
  expect(orderBlocks(isShown, hasInvitations).join(' ')).toBe(expected);
});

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
])('the discussions %s', (ids, expected) => {
  const sections = toDiscussionSections(ids.split(' ').map(discussion));
  const shown = sections.map(({ tag, data }) => [tag, data.map(({ id }) => id).join(' ')]);
  expect(Object.fromEntries(shown)).toEqual(expected);
});

test.each([
  ['company', '', 'Cleo Ben Dana Abe'],
  ['firstName', 'MILL', 'Ben Dana'],
] as const)('recommendations by %s that contain "%s"', (sortKey, text, expected) => {
  const translate: Translate = (_key, values) => `${values?.firstName}`;
  const people = Object.entries({ Abe: null, Dana: 'Mill', Ben: 'mill', Cleo: 'bakery' }).map(
    ([id, company]) => ({ id, firstName: id, lastName: null, title: null, profilePicture: null, company }),
  );
  expect(
    toRecommendationRows(people, sortKey, text, translate)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(expected);
});
