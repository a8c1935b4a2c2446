import { programme } from '../../../sandbox/events/fernlight/programme';
import type { Stops } from '../stop';

export const stops: Stops = {
  'all sessions': { at: 'schedule/schedule', shows: programme.busNetwork.name },
  'time zone': {
    at: 'schedule/schedule',
    act: (app) => app.page.getByTestId('timezone-banner-adjust-button').click(),
    shows: 'Adjust time zone?',
  },
};
