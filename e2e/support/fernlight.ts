import { colord } from 'colord';
import { FERNLIGHT_ID, fernlightId } from '../../sandbox/events/fernlight/forum';
import { programme, type SessionKey } from '../../sandbox/events/fernlight/programme';
import { theme } from '../../sandbox/events/fernlight/settings';
import type { App } from './app';
import { sandbox } from './sandbox';

export const TITLE = 'Fernlight Forum';

const attendee = (firstName: string, lastName: string) => {
  const key = firstName.toLowerCase();
  return { id: fernlightId('attendee', key), firstName, lastName, email: `${key}@fernlight.example` };
};

/** Has "busNetwork" in the own schedule. */
export const nora = attendee('Nora', 'Whitcombe');
/** Has "honestDashboard" in the own schedule. */
export const idris = attendee('Idris', 'Falade');
export const lars = attendee('Lars', 'Engelbrektsson');
/** Knows nobody yet. */
export const aiko = attendee('Aiko', 'Brandsma');

export async function logInAs(app: App, person: typeof nora): Promise<void> {
  await app.openTab('profile');
  await app.press('Log in');
  await app.logIn(person);
  await app.heading(`${person.firstName} ${person.lastName}`).waitFor();
}

/** The session stands in the list with the mark of the own schedule, or without it. */
export async function expectMark(app: App, key: SessionKey, isMarked: boolean): Promise<void> {
  await app.openAllSessions();
  const button = `SessionListItem-${isMarked ? 'Remove' : 'Add'}Button-${programme[key].name}`;
  await app.page.getByTestId(button).waitFor();
}

export const renameSession = (key: SessionKey, name: string) =>
  sandbox.changeSession(FERNLIGHT_ID, fernlightId('session', key), { name });

const DARK = { primary: '#22304A', secondary: '#F2C14E', add2: '#1E242E', add3: '#2A323F', mood: '#12161C' };

const themes = { own: theme, dark: { colors: { ...theme.colors, ...DARK } } };

export type ThemeName = keyof typeof themes;

/** Changes the open forum's theme as its planner would, and waits until the tab bar has the new color. */
export async function changeTheme(app: App, name: ThemeName): Promise<void> {
  await sandbox.changeAppConfig(FERNLIGHT_ID, { theme: themes[name] });
  await app.page.waitForFunction(
    (color) =>
      Array.from(document.querySelectorAll('div')).some(
        (box) => getComputedStyle(box).backgroundColor === color,
      ),
    colord(themes[name].colors.primary).toRgbString(),
  );
}
