/*
 * Checks that the app starts, or offers a way out, when services, the disk, another tab or a
 * damaged database get in its way. The tests share one phone and rely on the event that
 * `beforeAll` downloads. Faults of the sandbox are undone after each test by `setUpApp`, while the
 * tests themselves undo what they do to the phone.
 */
import { setUpApp } from './support/app';
import {
  damageDatabases,
  damageOpenDatabases,
  EVENT_DATABASE_PREFIX,
  readDatabases,
  SYSTEM_DATABASE,
  startUncommittedUpdate,
} from './support/databases';
import { FERNLIGHT_TITLE } from './support/fernlight';
import { sandbox } from './support/sandbox';

const app = setUpApp();

/**
 * Makes files fail to open, as on a full disk. Spares the file with which SQLite first tests the browser: its name
 * begins with a dot.
 */
const FULL_DISK = `
  const files = FileSystemFileHandle.prototype;
  const { createSyncAccessHandle } = files;
  files.createSyncAccessHandle = async function () {
    if (!this.name.startsWith('.')) throw new Error('The disk is full.');
    return createSyncAccessHandle.call(this);
  };
`;

/** Restarts the app, opens the event again, and returns how many milliseconds this took. */
async function measureStart(): Promise<number> {
  const start = Date.now();
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.heading(FERNLIGHT_TITLE).waitFor();
  return Date.now() - start;
}

let usualDurationMs: number;
// Runs after the hook in `setUpApp`, which is registered first and installs the app. The first
// `openEvent` downloads the event, so the measured start opens it from the phone, as the starts
// compared with it do.
beforeAll(async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  usualDurationMs = await measureStart();
});

test.each([
  ['can’t be reached', () => sandbox.cut('all')],
  ['take a minute to respond', () => sandbox.delay('all', 60_000)],
  ['return invalid responses', () => sandbox.returnInvalidResponses('all')],
])('a downloaded event opens within seconds while the services %s', async (_fault, injectFault) => {
  await injectFault();
  // A start that waited for even one delayed response would take about 60 seconds longer than
  // usual, twice the margin of 30.
  expect(await measureStart()).toBeLessThan(usualDurationMs + 30_000);
});

test('a transaction that a closed page has left unfinished is rolled back', async () => {
  const readText = async () =>
    [...((await readDatabases(app.page)).get(SYSTEM_DATABASE)?.values() ?? [])].join();
  await startUncommittedUpdate(app.page, SYSTEM_DATABASE, 'isHalfWritten');
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  // Also shows that the documents could be read: with an empty text, the next check would pass
  // without proving anything.
  expect(await readText()).toContain(FERNLIGHT_TITLE);
  expect(await readText()).not.toContain('isHalfWritten');
});

test('a second browser tab can open the app once the first one is closed, without a reset', async () => {
  const first = app.page;
  // The first page stays open, while the methods of `app` act on the second from here on.
  app.page = await app.phone.newPage();
  await app.page.goto('/');
  await app.page.getByText('The app is open in another tab').waitFor();
  // `count` doesn't wait, so the message above has to be visible first.
  expect(await app.page.getByRole('button', { name: 'Reset app' }).count()).toBe(0);

  await first.close();
  await app.press('Try again');
  await app.openEvent(FERNLIGHT_TITLE);
});

test('events are kept while the disk is full, and open once there is space', async () => {
  const workers = '**/sqliteWorker-*.js';
  // Puts the fault in front of the worker's own code, so that it is in place before SQLite opens a
  // file. The route has to exist before the restart, which loads the script.
  await app.phone.route(workers, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: FULL_DISK + (await response.text()) });
  });
  await app.restart();
  await app.waitForText('The disk is full.');

  // Affects only scripts that are loaded from now on. A worker that is already running keeps its
  // changed prototype.
  await app.phone.unroute(workers);
  await app.press('Try again');
  await app.downloadedEventCard(FERNLIGHT_TITLE).click();
  await app.heading(FERNLIGHT_TITLE).waitFor();
});

test('the app offers a reset when a database is damaged', async () => {
  const damage = async (name: string) => {
    // This address shares the app's origin, and thus its storage, but doesn't run the app.
    await app.restart('/metadata.json');
    await damageDatabases(app.page, name);
    await app.restart();
  };
  await damage(EVENT_DATABASE_PREFIX);
  await app.downloadedEventCard(FERNLIGHT_TITLE).click();
  await app.press('Reset app');
  await app.openTab('home');
  await app.heading(FERNLIGHT_TITLE).waitFor();

  await damage(SYSTEM_DATABASE);
  await app.press('Reset app');
  // Makes `openEvent` search for the event again. Otherwise it would wait for a card in the list
  // of downloaded events, which the reset has emptied.
  app.downloaded.clear();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.heading(FERNLIGHT_TITLE).waitFor();
});

test('the app offers a reset when a database is damaged while the app runs', async () => {
  await damageOpenDatabases(app.page, EVENT_DATABASE_PREFIX);
  await app.openTab('profile');
  await app.press('Exit event');
  await app.downloadedEventCard(FERNLIGHT_TITLE).click();
  await app.press('Reset app');
  await app.openTab('home');
  await app.heading(FERNLIGHT_TITLE).waitFor();

  await damageOpenDatabases(app.page, SYSTEM_DATABASE);
  await app.openTab('profile');
  await app.press('Exit event');
  await app.press('Reset app');
  app.downloaded.clear();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.heading(FERNLIGHT_TITLE).waitFor();
});
