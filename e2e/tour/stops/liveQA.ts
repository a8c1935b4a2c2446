import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { SessionKey } from '../../../sandbox/events/fernlight/programme';
import { sessionTestIds } from '../../../src/screens/session/testIds';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

const pageOf = (key: SessionKey) => `schedule/sessions/${fernlightId('session', key)}`;
const enter = (app: App) => app.page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();

export const stops: Stops = {
  locked: { at: 'schedule/liveQAAttendee', shows: { visitor: 'Log in to participate in live Q&A.' } },
  questions: { at: pageOf('schoolStreets'), act: enter, shows: { attendee: 'Answering now' } },
  quiet: { at: pageOf('opening'), act: enter, shows: { attendee: /so quiet/ } },
  asking: {
    at: pageOf('schoolStreets'),
    act: (app) => enter(app).then(() => app.press('Ask a question')),
    shows: { attendee: 'Ask anonymously' },
  },
};
