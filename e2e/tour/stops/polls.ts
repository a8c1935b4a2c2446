import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

const at = `schedule/livePolling?sessionId=${fernlightId('session', 'schoolStreets')}`;
const open = (name: string) => (app: App) => app.press(name);

export const stops: Stops = {
  list: { at, shows: { attendee: 'Your school run' } },
  manual: { at, act: open('Your school run'), shows: { attendee: 'Question closed' } },
  automatic: { at, act: open('Before you go'), shows: { attendee: 'Select all that apply' } },
};
