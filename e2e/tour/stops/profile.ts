import type { Stops } from '../stop';

export const stops: Stops = {
  me: { at: 'me/me', shows: { visitor: "You're not logged in", attendee: 'Nora Whitcombe' } },
};
