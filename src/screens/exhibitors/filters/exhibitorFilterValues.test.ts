import {
  countExhibitorFilters,
  getQuestionTitle,
  setCustomFieldFilter,
  withDefaultFilters,
} from './exhibitorFilterValues';

test('each chosen value counts as one filter', () => {
  const filters = withDefaultFilters({
    sponsorshipLevel: ['gold'],
    customFields: { size: ['s', 'm'], hue: ['red'] },
  });
  expect(countExhibitorFilters(filters)).toBe(4);
});

test('a question is removed from the filters with its last answer', () => {
  const filters = withDefaultFilters({ customFields: { size: ['s', 'm'], hue: ['red'] } });
  expect(setCustomFieldFilter(filters, 'size', [])).toEqual({ customFields: { hue: ['red'] } });
});

test.each([
  ['Offer', '<p>What?</p>', 'Offer'],
  ['', '<p>What do you <b>offer</b>?</p><p>Food &amp; drink</p>', 'What do you offer? Food & drink'],
  [null, null, ''],
])('a question with the label %p and the text %p is called %p', (filterLabel, questionHtml, title) => {
  expect(getQuestionTitle({ filterLabel, questionHtml })).toBe(title);
});
