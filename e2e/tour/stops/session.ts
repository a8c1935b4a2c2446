import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import { programme } from '../../../sandbox/events/fernlight/programme';
import type { Stops } from '../stop';

export const stops: Stops = {
  session: {
    at: `schedule/sessions/${fernlightId('session', 'busNetwork')}`,
    shows: programme.busNetwork.description,
  },
};
