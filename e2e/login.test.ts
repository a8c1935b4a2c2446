import { setUpApp } from './support/app';
import { readDatabases } from './support/databases';
import { expectScheduleMark, FERNLIGHT_TITLE, idris, logInAs, nora } from './support/fernlight';

const app = setUpApp();

async function restart(): Promise<void> {
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
}

/** The ids of all documents on the phone that name the person. */
async function findTraces({ id, email }: typeof nora): Promise<string[]> {
  const documents = [...(await readDatabases(app.page)).values()].flatMap((database) => [...database]);
  return documents
    .filter((entry) => [id, email].some((text) => entry.join().includes(text)))
    .map(([key]) => key);
}

test('brings a person’s own schedule, and takes it away with the logout', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await expectScheduleMark(app, 'busNetwork', false);
  // The game names its players to everybody.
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
