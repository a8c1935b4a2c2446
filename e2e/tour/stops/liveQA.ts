/*
 * Visits live Q&A as a participant and as a moderator. Participants enter through the card on a
 * session's page, while moderators also pick a tab and may open a menu. The visitor only sees the
 * two locked screens, since the other stops have no text for one.
 */
import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { SessionKey } from '../../../sandbox/events/fernlight/programme';
import { sessionTestIds } from '../../../src/screens/session/testIds';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

/**
 * The type of the key lets the compiler reject a session that the programme doesn't have.
 */
const pageOf = (key: SessionKey) => `schedule/sessions/${fernlightId('session', key)}`;
/**
 * The paths lead to the session's page, so the Q&A itself takes one more press.
 */
const enter = (app: App) => app.page.getByTestId(sessionTestIds.LIVE_QA_CARD).click();

/** Creates a stop in a session that Nora moderates. */
const moderating = (tab: string, button?: string, menuItem?: string) => ({
  at: pageOf('sharedRoofs'),
  async act(app: App) {
    await enter(app);
    await app.page.getByRole('tab', { name: tab }).click();
    // Leaves out names that weren't given. The button comes first, because it opens the menu with
    // the item: the tools, then "Question display link".
    for (const name of [button, menuItem]) if (name) await app.press(name);
  },
});
/**
 * Two stops open this menu and differ in the item they press.
 */
const TOOLS = 'Open moderator tools menu';

export const stops: Stops = {
  locked: { at: 'schedule/liveQAAttendee', shows: { visitor: 'Log in to participate in live Q&A.' } },
  moderatingLocked: {
    at: 'schedule/liveQAModerator',
    shows: { visitor: 'Log in to participate in live Q&A.' },
  },
  questions: { at: pageOf('schoolStreets'), act: enter, shows: { attendee: 'Answering now' } },
  quiet: { at: pageOf('opening'), act: enter, shows: { attendee: /so quiet/ } },
  asking: {
    at: pageOf('schoolStreets'),
    // The button for asking is inside the Q&A, so entering has to finish first.
    act: (app) => enter(app).then(() => app.press('Ask a question')),
    shows: { attendee: 'Ask anonymously' },
  },
  moderating: { ...moderating('Approved'), shows: { attendee: /heat pump in every flat/ } },
  answering: { ...moderating('Approved', 'Write response'), shows: { attendee: 'Submit response' } },
  displayCodes: {
    ...moderating('Pending', TOOLS, 'Question display link'),
    shows: { attendee: 'Session code' },
  },
  timeLimit: { ...moderating('Pending', TOOLS, 'Time limit settings'), shows: { attendee: 'Ends' } },
};
