/*
 * Checks how planner rules and a stored profile turn into form values, visible sections and the
 * input for saving. One fixture feeds the section and conversion tests, which run values through
 * toFormValues and toProfileInput as an edit would.
 */
import { getShownSections, summarizeRules, toFormValues, toProfileInput } from './profileForm';
import type { Profile } from './profileQueries';

/**
 * Only the website link is filled, so a locked section other than the social links counts as
 * empty.
 */
const profile: Profile = {
  ...{ prefix: null, firstName: 'Ada', lastName: 'Moreno', designation: null, title: null, company: null },
  ...{ facebookUrl: null, twitterUrl: null, linkedInUrl: null, websiteUrl: ' ada.example ' },
  address: null,
  biography: null,
  profileImage: null,
  visibility: 1,
};

const open = { enabled: true };
const locked = { enabled: true, readOnly: true };

// Location isn't a counted group and a disabled title drops out, so with fullName locked and
// location open, one of one counted group is locked.
test.each([
  ['no rules', undefined, false, true],
  [
    'locked groups that do not count',
    { location: locked, title: { ...locked, enabled: false } },
    false,
    true,
  ],
  ['locked and open groups', { fullName: locked, title: open }, false, false],
  ['all groups locked', { fullName: locked, location: open }, true, false],
])('the message about locked fields with %s', (_, rules, allFieldsReadOnly, allFieldsAreEditable) => {
  expect(summarizeRules(rules)).toEqual({ allFieldsReadOnly, allFieldsAreEditable });
});

test.each([
  ['no rules', undefined, false, ['headline', 'socialLinks']],
  [
    'enabled and disabled groups',
    { location: open, headline: { enabled: false } },
    false,
    ['address', 'socialLinks'],
  ],
  [
    'locked groups, of which only the filled one is shown',
    { headline: locked, location: locked, socialMedia: locked },
    false,
    ['socialLinks'],
  ],
  ['a guest', { location: open }, true, []],
])('the visible sections with %s', (_, rules, isGuest, expected) => {
  // Object.entries keeps the order of the returned object, so expected names must follow it:
  // headline, address, socialLinks.
  const sections = Object.entries(getShownSections(profile, rules, isGuest));
  expect(sections.filter(([, isShown]) => isShown).map(([name]) => name)).toEqual(expected);
});

test("empty links are sent only if they aren't locked", () => {
  // Locked links lose their empty entries in toFormValues, so no facebookUrl key reaches the
  // input.
  const send = (socialMedia: object) => toProfileInput(toFormValues(profile, { socialMedia }));
  expect(send(open)).toMatchObject({ facebookUrl: '', websiteUrl: 'ada.example' });
  expect(send(locked)).not.toHaveProperty('facebookUrl');
});

test('text is trimmed before it is saved', () => {
  const values = { ...toFormValues(profile), company: ' ', biography: ' I walk. ', city: 'Oslo ' };
  expect(toProfileInput(values)).toMatchObject({
    title: null,
    company: '',
    biography: 'I walk.',
    address: { city: 'Oslo' },
  });
});
