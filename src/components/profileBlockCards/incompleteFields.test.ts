import { getIncompleteFieldsFromAttendee } from './incompleteFields';

const GROUPS = ['title', 'headline', 'socialMedia', 'location'];

test.each([
  [{ bio: '', address: null }, GROUPS],
  [{ bio: 'Hello', title: 'Editor' }, ['socialMedia', 'location']],
  [
    { facebookUrl: '', websiteUrl: 'https://ada.example', address: { region: 'Kent' } },
    ['title', 'headline'],
  ],
])('the profile %j has the empty fields %j', (attendee, missing) => {
  expect(getIncompleteFieldsFromAttendee(attendee, GROUPS)).toEqual(missing);
});
