import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import { sessionTestIds } from '../../../src/screens/session/testIds';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

const at = `schedule/sessions/${fernlightId('session', 'schoolStreets')}`;
const enter = (app: App) => app.page.getByTestId(sessionTestIds.LIVE_POLLING_CARD).click();
const open = (name: string) => (app: App) => enter(app).then(() => app.press(name));

export const stops: Stops = {
  list: { at, act: enter, shows: { attendee: 'Your school run' } },
  manual: { at, act: open('Your school run'), shows: { attendee: 'Question closed' } },
  automatic: { at, act: open('Before you go'), shows: { attendee: 'Select all that apply' } },
};
