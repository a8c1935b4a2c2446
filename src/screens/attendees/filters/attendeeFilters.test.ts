import type { FilterQuestion } from '@/graphql/operations/attendeeFilters';
import {
  clearMoreFilters,
  clearSelectedFilter,
  formatActiveAttendeeFilters,
  getNewlyAppliedFilters,
  splitFilterQuestions,
} from './attendeeFilters';

const question = (questionId: string, filterOrder = 0): FilterQuestion => ({
  questionId,
  filterOrder,
  filterName: questionId,
  questionType: 'MultiChoice',
  questionServiceEntityType: null,
  choices: [{ id: 'tea', text: 'Thé', value: 'tea' }],
});
const tea = { id: 'tea', text: 'Tea' };
const [a, b] = [question('a'), question('b')] as const;

test.each([
  ['nothing chosen', { a: [], recommended: true }, null],
  ['a question that is no longer offered', { gone: [tea] }, null],
  [
    'a choice made in another language',
    { a: [tea] },
    { regQuestions: [{ questionId: 'a', values: ['Thé'] }] },
  ],
])('the search filter with %s', (_case, active, filter) => {
  expect(formatActiveAttendeeFilters(active, [a, b])).toEqual(filter);
});

test.each([
  ['abc', false, 'abc', ''],
  ['abcd', false, 'ab', 'cd'],
  ['ab', true, 'ab', ''],
  ['abc', true, 'a', 'bc'],
])(
  'the questions %s (recommended chip: %s) are split into the chips %s and the menu %s',
  (ids, recommended, onBar, behindMore) => {
    const placed = splitFilterQuestions([...ids].map(question).reverse(), recommended);
    const names = (questions: FilterQuestion[]) => questions.map(({ questionId }) => questionId).join('');
    expect([names(placed.onBar), names(placed.behindMore)]).toEqual([onBar, behindMore]);
  },
);

test('clearing a chip keeps the filters of the other chips', () => {
  const active = { a: [tea], c: [tea], recommended: true };
  expect(clearMoreFilters(active, [a, b])).toEqual({ ...active, a: [] });
  expect(clearSelectedFilter(active, a)).toEqual({ c: [tea], recommended: true });
});

test('only the first chosen option of a question counts as a newly applied filter', () => {
  const newFilters = { a: [tea, { id: 'mate', text: 'Mate' }], b: [tea] };
  expect(
    getNewlyAppliedFilters({ prevFilters: { a: [tea], b: [] }, newFilters, filterMapping: [a, b] }),
  ).toEqual([b]);
});
