/*
 * Checks the names and links that formatPerson builds. It uses the app's real English texts, so a
 * changed text pattern can fail these tests too.
 */
import { strings } from '@/localization/strings';
import { createTranslate } from '@/localization/translate';
import { formatPerson } from './formatPerson';

const translate = createTranslate('en-US', strings['en-US']?.() ?? {});

// Gaps are only ever removed, so the comma in "Ada, PhD" comes from the text for a designation
// without a prefix.
test.each([
  [{ firstName: 'Ada', lastName: 'Moreno' }, 'Ada Moreno'],
  [{ firstName: 'Ada', lastName: 'Moreno', prefix: 'Dr' }, 'Dr Ada Moreno'],
  [{ firstName: 'Ada', lastName: 'Moreno', prefix: 'Dr', designation: 'PhD' }, 'Dr Ada Moreno PhD'],
  [{ firstName: 'Ada' }, 'Ada'],
  [{ firstName: 'Ada', designation: 'PhD' }, 'Ada, PhD'],
  [{ lastName: 'Moreno', prefix: 'Dr' }, 'Dr Moreno'],
  [undefined, ''],
])('%j is displayed as "%s"', (person, name) => {
  expect(formatPerson.displayName({ person, translate })).toBe(name);
});

test.each([
  [{ firstName: 'Ada', lastName: 'Moreno' }, 'Moreno, Ada'],
  [{ firstName: 'Ada', lastName: '' }, 'Ada'],
  [{ firstName: null, lastName: 'Moreno' }, 'Moreno'],
])('in a list sorted by last name, %j is displayed as "%s"', (person, name) => {
  // The spaces and capitals check that the sort field is trimmed and lowercased before it is
  // compared.
  expect(formatPerson.fullName({ person, sortBy: ' LastName ', translate })).toBe(name);
});

test('only links that the person has are returned', () => {
  const relatedWebsites = [{ name: 'Blog', url: 'https://blog.example' }];
  const links = formatPerson.socialLinks(
    { email: ' ', facebookUrl: '', workPhone: '+1 23', relatedWebsites },
    translate,
  );
  // For arrays, toMatchObject also compares the length, so a link for the blank email would fail.
  expect(links).toMatchObject([
    { type: 'phone', url: 'tel:+123' },
    { type: 'link', url: 'https://blog.example', accessibilityLabel: 'Blog' },
  ]);
});
