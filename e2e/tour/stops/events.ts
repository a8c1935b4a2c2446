import { PIPPIN_DAYS_ID } from '../../../sandbox/events/pippinDays';
import type { Stops } from '../stop';

export const stops: Stops = {
  directory: { at: '/eventdiscovery/events', shows: 'Pippin Days' },
  'access code': {
    at: `/eventdiscovery/${PIPPIN_DAYS_ID}?environment=production`,
    shows: { visitor: 'Enter event ID' },
  },
  moved: { at: '/eventdiscovery/moved', shows: { visitor: 'This event moved' } },
};
