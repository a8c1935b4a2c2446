/*
 * Visits the guide's home as both users.
 */
import type { Stops } from '../stop';

export const stops: Stops = {
  guide: { at: 'guide/guide', shows: { visitor: 'Check into the Event', attendee: 'Share Your Thoughts' } },
};
