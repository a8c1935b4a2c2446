import { setUpApp } from './support/app';
import { readDatabases } from './support/databases';
import { expectScheduleMark, FERNLIGHT_TITLE, idris, logInAs, nora } from './support/fernlight';

const app = setUpApp();

async function restart(): Promise<void> {
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
}

/** Returns the ids of all stored documents that contain the attendee's id or email address. */
async function findTraces({ id, email }: typeof nora): Promise<string[]> {
  const documents = [...(await readDatabases(app.page)).values()].flatMap((database) => [...database]);
  return documents
    .filter((entry) => [id, email].some((text) => entry.join().includes(text)))
    .map(([key]) => key);
}

test('the attendee’s schedule is loaded by the login and deleted by the logout', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await expectScheduleMark(app, 'busNetwork', false);
  // Documents that every phone stores, even without a login: the scores of the game contain the ids of its players.
  const publicTraces = await findTraces(nora);

  await logInAs(app, nora);
  await expectScheduleMark(app, 'busNetwork', true);
  await restart();
  await expectScheduleMark(app, 'busNetwork', true);
  expect((await findTraces(nora)).length).toBeGreaterThan(publicTraces.length);

  await app.logOut();
  await expectScheduleMark(app, 'busNetwork', false);
  await restart();
  await expectScheduleMark(app, 'busNetwork', false);

  await logInAs(app, idris);
  await expectScheduleMark(app, 'honestDashboard', true);
  await expectScheduleMark(app, 'busNetwork', false);
  expect(await findTraces(nora)).toEqual(publicTraces);
});
