import { programme } from '../../../sandbox/events/fernlight/programme';
import type { Stops } from '../stop';

export const stops: Stops = {
  recordings: {
    at: 'more/onDemand',
    shows: { visitor: 'Log in to view videos.', attendee: programme.opening.name },
  },
};
