import { FERNLIGHT_ID, fernlightId } from '../../sandbox/events/fernlight/forum';
import { programme, type SessionKey } from '../../sandbox/events/fernlight/programme';
import type { App } from './app';
import { sandbox } from './sandbox';

export const FERNLIGHT_TITLE = 'Fernlight Forum';

const attendee = (firstName: string, lastName: string) => {
  const key = firstName.toLowerCase();
  return { id: fernlightId('attendee', key), firstName, lastName, email: `${key}@fernlight.example` };
};

/** An attendee whose schedule contains the session "busNetwork". */
export const nora = attendee('Nora', 'Whitcombe');
/** An attendee whose schedule contains the session "honestDashboard". */
export const idris = attendee('Idris', 'Falade');
export const lars = attendee('Lars', 'Engelbrektsson');
/** An attendee without connections. */
export const aiko = attendee('Aiko', 'Brandsma');

export async function logInAs(app: App, person: typeof nora): Promise<void> {
  await app.openTab('profile');
  await app.press('Log in');
  await app.logIn(person);
  await app.heading(`${person.firstName} ${person.lastName}`).waitFor();
}

/** Waits until the list of all sessions marks the session as part of the user's schedule, or as not part of it. */
export async function expectScheduleMark(app: App, key: SessionKey, isMarked: boolean): Promise<void> {
  await app.openAllSessions();
  const button = `SessionListItem-${isMarked ? 'Remove' : 'Add'}Button-${programme[key].name}`;
  await app.page.getByTestId(button).waitFor();
}

export const renameSession = (key: SessionKey, name: string) =>
  sandbox.changeSession(FERNLIGHT_ID, fernlightId('session', key), { name });
