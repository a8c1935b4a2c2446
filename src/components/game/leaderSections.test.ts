import { getSections } from './leaderSections';

const rows = [...'abcdef'].map((id, index) => ({ id, listItemText: id, rank: index + 1, points: 0 }));

test.each([
  ['d', ['abcdef']],
  ['e', ['a', 'def']],
  ['nobody', ['abcdef']],
])('the leaderboard for %s shows the rows %j', (id, sections) => {
  expect(getSections(rows, '', id).map(({ data }) => data.map((row) => row.id).join(''))).toEqual(sections);
});
