/*
 * Visits the list of connections, and the request to go visible before connecting.
 */
import type { Stops } from '../stop';

export const stops: Stops = {
  connections: {
    at: 'me/me/connections',
    shows: { visitor: 'Log in to view your connections.', attendee: 'Invitations to connect' },
  },
  goVisible: { at: 'visibility/connectionVisibility', shows: { attendee: 'Go visible to connect' } },
};
