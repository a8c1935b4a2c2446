import {
  displayableCommunityBlocks,
  filterVisibleLinks,
  isContentVisibleForUser,
  type VisibilityUser,
} from './visibilityRules';

const user: VisibilityUser = {
  profile: { registrationTypeId: 'student', admissionItemId: 'b', attendeeSegmentIds: ['s2', 's3'] },
};

test.each([
  ['nothing', {}, true],
  ['an empty list', { registrationTypeIds: [] }, false],
  ['the registration type in capitals', { registrationTypeIds: ['STUDENT'] }, true],
  ['one of the segments', { admissionItemIds: ['a'], attendeeSegmentIds: ['S2'] }, true],
  ['other people', { registrationTypeIds: ['speaker'], attendeeSegmentIds: ['s1'] }, false],
])('a rule with %s', (_content, rule, isVisible) => {
  expect(isContentVisibleForUser('speakers', { speakers: rule }, user)).toBe(isVisible);
  const customPages = [{ id: 'faq', ...rule }, { id: 'faq' }];
  expect(isContentVisibleForUser('faq', { customPages }, user)).toBe(isVisible);
  expect(isContentVisibleForUser('other', { customPages }, user)).toBe(true);
});

test('only links to hidden pages are removed', () => {
  const contentVisibility = { customPages: [{ id: 'faq', admissionItemIds: [] }] };
  const link = (id: string, type: string, targetName: string) => ({
    id,
    type,
    targetType: 'CUSTOM_PAGES',
    targetName,
  });
  const links = {
    a: link('a', 'Plexa_Page', 'faq'),
    b: link('b', 'PLEXA_PAGE', 'faq'),
    c: link('c', 'WEB', 'faq'),
    d: link('d', 'Plexa_Page', 'map'),
  };
  expect(Object.keys(filterVisibleLinks(links, contentVisibility, user) ?? {})).toEqual(['c', 'd']);
});

test('the community page shows the blocks that the event has and the user may see', () => {
  const all = ['ATTENDEE_CONNECTIONS', 'RECOMMENDATIONS', 'VIDEO_DISCUSSIONS', 'ATTENDEE_LIST'];
  const features = Object.fromEntries(all.map((name) => [name, { isEnabled: true }]));
  expect(displayableCommunityBlocks({ features }, user, [{}])).toEqual([
    'CONNECTIONS',
    'RECOMMENDATIONS',
    'DISCUSSIONS',
    'ATTENDEE',
  ]);
  const contentVisibility = { attendees: { admissionItemIds: ['a'] } };
  expect(displayableCommunityBlocks({ features, contentVisibility }, user, [])).toEqual([
    'CONNECTIONS',
    'DISCUSSIONS',
  ]);
});
