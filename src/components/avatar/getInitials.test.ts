import { createTranslate } from '@/localization/translate';
import { getInitials } from './getInitials';

test.each([
  [{ firstName: 'ada', lastName: 'Lovelace' }, 'AL'],
  [{ firstName: 'ada' }, 'A'],
  [{ firstName: '𝒜da', lastName: '' }, '𝒜'],
  [null, ''],
])('returns the initials of %j', (person, initials) => {
  expect(getInitials(person, createTranslate('en-US', {}))).toBe(initials);
});
