/*
 * Visits the event directory, its search and the screens for an access code and a moved event. All
 * paths lie outside of the forum, so these stops come late in the tour.
 */
import { PIPPIN_DAYS_ID } from '../../../sandbox/events/pippinDays';
import type { Stops } from '../stop';

const DIRECTORY = '/eventdiscovery/events';

export const stops: Stops = {
  directory: { at: DIRECTORY, shows: 'My Events' },
  results: {
    at: DIRECTORY,
    act: async (app) => {
      // Enter has to follow the typed text, so each step is awaited.
      await app.searchEvents('the');
      await app.page.keyboard.press('Enter');
      await app.eventCard('Fernlight').click();
    },
    shows: { visitor: 'Past Events' },
  },
  'code tip': {
    at: DIRECTORY,
    // Leaves out Enter, as the tip is expected while typing.
    act: (app) => app.searchEvents('XK42'),
    shows: { visitor: 'Looking for an event ID' },
  },
  'access code': {
    at: `/eventdiscovery/${PIPPIN_DAYS_ID}?environment=production`,
    shows: { visitor: 'Enter event ID' },
  },
  moved: { at: '/eventdiscovery/moved', shows: { visitor: 'This event moved' } },
};
