/*
 * Visits the user's own pages: profile, settings, language, time zone, badge and travel details.
 * Many stops serve both users with different texts, because visitors get a login notice or fewer
 * settings. The stop for logging out ends at the question "Log out?" and never confirms it, so the
 * attendee stays logged in for later stops.
 */
import type { Stops } from '../stop';

export const stops: Stops = {
  me: { at: 'me/me', shows: { visitor: 'Fernlight privacy policy', attendee: 'Nora Whitcombe' } },
  settings: { at: 'me/settings', shows: { visitor: 'Notifications', attendee: 'Delete account' } },
  logout: { at: 'me/settings', act: (app) => app.press('Log out'), shows: { attendee: 'Log out?' } },
  privacy: {
    at: 'me/settings-privacy',
    shows: { visitor: 'Login to view this section.', attendee: 'Visibility Settings' },
  },
  language: { at: 'me/language', shows: 'English (US)' },
  timezone: { at: 'me/settings-timezone', shows: 'Select your time zone preference.' },
  badge: {
    at: 'me/badge/false',
    shows: {
      visitor: 'You must log in to view this content.',
      attendee: 'Use your QR code to check into the event.',
    },
  },
  badgeEditor: {
    at: 'me/badge/true',
    act: (app) => app.press('Edit QR code'),
    shows: { attendee: 'My Details' },
  },
  flights: { at: 'me/me/travelDetails', shows: { attendee: 'PT 318' } },
  hotel: {
    at: 'me/me/travelDetails',
    // Flights and hotel share one path, so the hotel needs its tab.
    act: (app) => app.page.getByRole('tab', { name: 'Hotel' }).click(),
    shows: { attendee: 'View map' },
  },
};
