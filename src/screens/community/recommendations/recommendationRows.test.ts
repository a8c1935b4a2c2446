import type { Translate } from '@/localization/translate';
import { toRecommendationRows } from './recommendationRows';

test.each([
  ['company', '', 'Cleo Ben Dana Abe'],
  ['firstName', 'MILL', 'Ben Dana'],
] as const)(
  'recommended attendees are sorted by %s, and filtered by the text "%s"',
  (sortKey, text, expected) => {
    const translate: Translate = (_key, values) => `${values?.firstName}`;
    const people = Object.entries({ Abe: null, Dana: 'Mill', Ben: 'mill', Cleo: 'bakery' }).map(
      ([id, company]) => ({ id, firstName: id, lastName: null, title: null, profilePicture: null, company }),
    );
    expect(
      toRecommendationRows(people, sortKey, text, translate)
        .map(({ id }) => id)
        .join(' '),
    ).toBe(expected);
  },
);
