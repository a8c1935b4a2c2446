import { profileTestIds } from '../../../src/screens/profile/testIds';
import type { Stops } from '../stop';

const at = 'me/profile';

export const stops: Stops = {
  editor: { at, shows: { visitor: 'Log in to view this section.', attendee: 'Visibility Settings' } },
  hidden: {
    at,
    act: (app) => app.page.getByRole('radio', { name: 'Hidden' }).click(),
    shows: { attendee: 'Visibility Settings' },
  },
  fields: {
    at,
    act: (app) => app.page.getByTestId('profile-company-input').scrollIntoViewIfNeeded(),
    shows: { attendee: 'Job title' },
  },
  sections: {
    at,
    act: (app) => app.page.getByTestId(profileTestIds.SOCIAL_MEDIA).scrollIntoViewIfNeeded(),
    shows: { attendee: 'Where I live' },
  },
  photo: {
    at,
    act: (app) => app.page.getByRole('button', { name: /photo$/ }).click(),
    shows: { attendee: 'Choose from library' },
  },
  countries: { at, act: (app) => app.press('Country/Region'), shows: { attendee: 'Argentina' } },
  link: {
    at,
    act: (app) => app.page.getByTestId('social-media-button-link').click(),
    shows: { attendee: 'Website' },
  },
};
