/*
 * Visits the community page as both users, and the recommended attendees only as the attendee.
 */
import type { Stops } from '../stop';

export const stops: Stops = {
  community: {
    at: 'community/community',
    shows: {
      visitor: "Log in to see who's here and connect with other attendees.",
      attendee: 'People are waiting to meet you',
    },
  },
  recommendations: { at: 'community/attendees-recommendations', shows: { attendee: 'Sorted by first name' } },
};
