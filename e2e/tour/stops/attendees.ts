/*
 * Visits the attendee directory, its filters and the profiles of a connected attendee, a stranger
 * and the user. Visitors get the login notice at the directory and at Finn's profile, and skip the
 * other stops.
 */
import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { Stops } from '../stop';

const finn = fernlightId('attendee', 'finn');
/**
 * Shared by the two stops that visitors see, so a changed notice needs one edit.
 */
const LOCKED = "You're not logged in";

export const stops: Stops = {
  directory: { at: 'guide/attendees', shows: { visitor: LOCKED, attendee: 'Aiko Brandsma' } },
  filter: {
    at: 'guide/attendees',
    // Leaves the filter open without applying it.
    act: (app) => app.page.getByText('I care most about').click(),
    shows: { attendee: 'View attendees' },
  },
  moreFilters: {
    at: 'guide/attendees',
    act: (app) => app.page.getByText('More filters').click(),
    shows: { attendee: 'I came by' },
  },
  connected: { at: `guide/attendee/${finn}`, shows: { visitor: LOCKED, attendee: 'You are connected!' } },
  stranger: {
    at: `guide/attendee/${fernlightId('attendee', 'aiko')}`,
    shows: { attendee: 'Signage Designer' },
  },
  own: { at: 'guide/attendee', shows: { attendee: 'Street Designer' } },
  connectionsOf: { at: `guide/attendees/${finn}/connections`, shows: { attendee: 'Nora Whitcombe' } },
};
