/*
 * Checks how sponsors are grouped by level, and where alphabetical headings appear within the
 * groups.
 */
import { toSponsorSections } from './exhibitorRows';

/**
 * Frozen, so code that changes a sponsor in place would throw.
 */
const sponsor = (name: string, sponsorshipLevelName: string | null) =>
  Object.freeze({
    id: name,
    name,
    sponsorshipLevelName,
    location: null,
    eventSponsor: true,
    profileImage: null,
  });

// Without any level there is one untitled section; otherwise sponsors without a level join "More"
// at the end. "constructor" must not clash with a property that objects inherit. "2" and "10" come
// first because JavaScript objects order integer keys by number, while "02" isn't such a key.
test.each([
  [[null, null], [undefined]],
  [
    [null, 'Gold', 'More', 'constructor'],
    ['Gold', 'constructor', 'More'],
  ],
  [
    ['Gold', '10', '02', '2'],
    ['2', '10', 'Gold', '02'],
  ],
])('sponsors with the levels %j are listed under the titles %j', (levels, titles) => {
  const sections = toSponsorSections(
    levels.map((level) => sponsor('Acme', level)),
    'More',
  );
  expect(sections.map(({ title }) => title)).toEqual(titles);
});

// "atlas" has no heading because it shares "A" with "Acme".
test('the alphabetical headings start again for each level', () => {
  const sponsors = [
    sponsor('Acme', 'Gold'),
    sponsor('atlas', 'Gold'),
    sponsor('3M', 'Gold'),
    sponsor('4U', null),
  ];
  const letters = toSponsorSections(sponsors, 'More').map(({ data }) =>
    data.map(({ itemHeader }) => itemHeader),
  );
  expect(letters).toEqual([['A', undefined, '#'], ['#']]);
});
