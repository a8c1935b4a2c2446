import { setUpApp } from './support/app';
import { damageDatabases, EVENT_DATABASES, SYSTEM_DATABASE } from './support/databases';
import { TITLE } from './support/fernlight';
import { sandbox } from './support/sandbox';

const app = setUpApp();

beforeAll(() => app.openEvent(TITLE));

it.each([
  ['can’t be reached', () => sandbox.cut('all')],
  ['take a minute', () => sandbox.delay('all', 60_000)],
  ['answer nonsense', () => sandbox.answerNonsense('all')],
])('takes seconds while the services %s', async (_trouble, makeTrouble) => {
  await makeTrouble();
  const start = Date.now();
  await app.restart();
  await app.openEvent(TITLE);
  await app.heading(TITLE).waitFor();
  expect(Date.now() - start).toBeLessThan(20_000);
});

it('leads to a reset where a database is damaged', async () => {
  const damage = async (name: string) => {
    await app.restart('/metadata.json');
    await damageDatabases(app.page, name);
    await app.restart();
  };
  await damage(EVENT_DATABASES);
  await app.eventCard(TITLE).click();
  await app.press('Reset app');
  await app.openTab('home');
  await app.heading(TITLE).waitFor();

  await damage(SYSTEM_DATABASE);
  await app.press('Reset app');
  await app.openEvent(TITLE);
  await app.heading(TITLE).waitFor();
});
