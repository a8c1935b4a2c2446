import { toSponsorSections } from './exhibitorRows';
import {
  countExhibitorFilters,
  getQuestionTitle,
  setCustomFieldFilter,
  withDefaultFilters,
} from './filters/exhibitorFilterValues';

const sponsor = (name: string, sponsorshipLevelName: string | null) =>
  Object.freeze({
    id: name,
    name,
    sponsorshipLevelName,
    location: null,
    eventSponsor: true,
    profileImage: null,
  });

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
])('sponsors of the levels %j stand under %j', (levels, titles) => {
  const sections = toSponsorSections(
    levels.map((level) => sponsor('Acme', level)),
    'More',
  );
  expect(sections.map(({ title }) => title)).toEqual(titles);
});

test('letters restart under each level', () => {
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

test('counts each chosen value, and drops a question with its last answer', () => {
  const filters = withDefaultFilters({
    sponsorshipLevel: ['gold'],
    customFields: { size: ['s', 'm'], hue: ['red'] },
  });
  expect(countExhibitorFilters(filters)).toBe(4);
  expect(setCustomFieldFilter(filters, 'size', [])).toEqual({ customFields: { hue: ['red'] } });
});

test.each([
  ['Offer', '<p>What?</p>', 'Offer'],
  ['', '<p>What do you <b>offer</b>?</p><p>Food &amp; drink</p>', 'What do you offer? Food & drink'],
  [null, null, ''],
])('a question with the label %p and the text %p is called %p', (filterLabel, questionHtml, title) => {
  expect(getQuestionTitle({ filterLabel, questionHtml })).toBe(title);
});
