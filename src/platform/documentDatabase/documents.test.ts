import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { documentContract } from './contract';
import { createDriver } from './driver.node';
import { createEngine, type DocumentEngine } from './engine';
import { UnreadableDatabaseError } from './errors';
import { toDatabaseFileName } from './fileNames';
import { onHandledError } from './handledErrors';
import { buildQuery, expression, fullTextSearch } from './query';

/**
 * Has the format of an encryption key. These tests also run with the driver of phones, which uses passwords as keys.
 */
const PASSWORD = 'ab'.repeat(32);

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'documents-'));
});

afterEach(() => {
  rmSync(folder, { recursive: true });
});

test.each(Object.entries(documentContract))('%s', async (_name, check) => {
  await check(createEngine(createDriver(folder)));
});

/** Creates an engine that records all SQL statements with the given text. */
function createRecordingEngine(text: string) {
  const driver = createDriver(folder);
  const statements: string[] = [];
  const documents = createEngine({
    ...driver,
    async open(name, password) {
      const connection = await driver.open(name, password);
      return {
        ...connection,
        run(sql, values) {
          if (sql.includes(text)) statements.push(sql);
          return connection.run(sql, values);
        },
      };
    },
  });
  return { documents, statements };
}

test('documents requested with no write between them are read by one statement', async () => {
  const { documents, statements } = createRecordingEngine('SELECT id, body');
  await documents.openDatabase('reads', PASSWORD);
  await documents.saveDocument('reads', 'a', { name: 'old' });
  const read = async (id: string) => (await documents.getDocument('reads', id))?.name;

  const before = ['a', 'missing', 'a'].map(read);
  const saved = documents.saveDocument('reads', 'a', { name: 'new' });
  expect(await Promise.all([...before, read('a')])).toEqual(['old', undefined, 'old', 'new']);
  expect(statements).toHaveLength(2);
  await saved;
  await documents.closeDatabase('reads');
});

test('equal queries with no write between them run once, and each caller gets its own rows', async () => {
  const { documents, statements } = createRecordingEngine('FROM documents d0');
  await documents.openDatabase('queries', PASSWORD);
  await documents.saveDocument('queries', 'a', { name: 'old' });
  const runQuery = () => documents.queryDatabase('queries', buildQuery().select('*').build());

  const before = [runQuery(), runQuery()];
  const saved = documents.saveDocument('queries', 'a', { name: 'new' });
  const results = await Promise.all([...before, runQuery()]);
  expect(results).toMatchObject([[{ name: 'old' }], [{ name: 'old' }], [{ name: 'new' }]]);
  expect(results[0]?.[0]).not.toBe(results[1]?.[0]);
  expect(statements).toHaveLength(2);
  await saved;
  await documents.closeDatabase('queries');
});

test('a live query only runs again when a document of its types changes', async () => {
  const { documents, statements } = createRecordingEngine('FROM documents d0');
  await documents.openDatabase('live', PASSWORD);
  const sessions = buildQuery()
    .select(['session.id'])
    .from('session')
    .join('room', expression('(session.room == room.id) AND (room.type == "Room")'))
    .where(expression('session.type IN ["Session", "Break"]'));
  await documents.queryDatabase('live', sessions.build(), () => undefined, 'sessions');

  for (const type of ['Speaker', 'Session', 'Room', 'session', 'Break']) {
    await documents.saveDocument('live', type, { type });
  }
  await documents.deleteDocument('live', 'Speaker');
  await documents.deleteDocument('live', 'Session');
  await documents.closeDatabase('live');
  expect(statements).toHaveLength(1 + 4);
});

test('full-text search finds every Latin letter, with or without its accent', async () => {
  const documents = createEngine(createDriver(folder));
  await documents.openDatabase('letters', PASSWORD);
  await documents.createFullTextIndex('letters', 'NAMES', ['name']);
  const letters = Array.from({ length: 0x250 - 0xc0 }, (_, index) => String.fromCharCode(0xc0 + index));
  const words = letters.filter((letter) => /\p{L}/u.test(letter)).map((letter) => `x${letter}y`);
  for (const word of words) await documents.saveDocument('letters', word, { name: word });

  const missed: string[] = [];
  for (const word of words) {
    for (const term of [word, word.toUpperCase(), word.normalize('NFD').replace(/\p{M}/gu, '')]) {
      const search = buildQuery().select(['name']).where(fullTextSearch('NAMES').matchesAll(term));
      const found = await documents.queryDatabase<unknown>('letters', search.build());
      if (!found.includes(word)) missed.push(`${word} by ${term}`);
    }
  }
  await documents.closeDatabase('letters');
  expect(missed).toEqual([]);
});

/** Fills a database, closes it, and returns the path of its file. */
async function fillDatabase(name: string): Promise<string> {
  const documents = createEngine(createDriver(folder));
  await documents.openDatabase(name, PASSWORD);
  const document = { type: 'Text', name: 'x'.repeat(1000) };
  for (let id = 0; id < 50; id += 1) await documents.saveDocument(name, String(id), document);
  await documents.closeDatabase(name);
  return join(folder, toDatabaseFileName(name));
}

test('if the disk is too full for an index, the query works without it, and the error is reported', async () => {
  await fillDatabase('full');
  const driver = createDriver(folder);
  const documents = createEngine({
    ...driver,
    async open(name, password) {
      const connection = await driver.open(name, password);
      // Simulates a full disk: from now on, the file can't grow.
      await connection.run('PRAGMA max_page_count = 1');
      return connection;
    },
  });
  const messages: string[] = [];
  const stop = onHandledError((message) => messages.push(message));
  await documents.openDatabase('full', PASSWORD);
  const sorted = buildQuery().where(expression('type == "Text"')).orderBy('name').build();

  for (const _time of [1, 2]) expect(await documents.queryDatabase('full', sorted)).toHaveLength(50);
  expect(messages).toEqual([expect.stringContaining('could not be written')]);
  stop();
  await documents.closeDatabase('full');
});

type Damage = (content: Uint8Array<ArrayBuffer>) => Uint8Array<ArrayBuffer>;

async function createDamaged(damage: Damage) {
  const file = await fillDatabase('damaged');
  writeFileSync(file, damage(new Uint8Array(readFileSync(file))));
  return createEngine(createDriver(folder));
}

test.each<[string, Damage]>([
  ['unreadable bytes, as with a wrong password', (content) => content.fill(0x6e)],
  ['the end is missing', (content) => content.subarray(0, content.length / 2)],
])('a damaged database can be deleted, but not opened: %s', async (_damage, damage) => {
  const documents = await createDamaged(damage);

  await expect(documents.openDatabase('damaged', PASSWORD)).rejects.toThrow(UnreadableDatabaseError);
  await documents.deleteAllDatabases();
  await documents.openDatabase('damaged', PASSWORD);
  expect(await documents.getDocument('damaged', '1')).toBeUndefined();
  await documents.closeDatabase('damaged');
});

test.each<[string, (documents: DocumentEngine) => Promise<unknown>]>([
  ['a query', (documents) => documents.queryDatabase('damaged', buildQuery().build())],
  ['a transaction', (documents) => documents.purgeDocumentsByChannel('damaged', ['private'])],
  ['an index', (documents) => documents.createFullTextIndex('damaged', 'NAMES', ['name'])],
])('a damaged file is only checked and refused after %s has found the damage', async (_work, work) => {
  const documents = await createDamaged((content) =>
    content.fill(0, content.length / 2, content.length / 2 + 8192),
  );
  await documents.openDatabase('damaged', PASSWORD);
  await documents.checkDatabase('damaged');
  for (const _time of [1, 2]) await expect(work(documents)).rejects.toThrow(UnreadableDatabaseError);
  expect(await documents.getDocument('damaged', '0')).toBeDefined();
  await expect(documents.checkDatabase('damaged')).rejects.toThrow(UnreadableDatabaseError);
  await documents.closeDatabase('damaged');

  await expect(documents.openDatabase('damaged', PASSWORD)).rejects.toThrow(UnreadableDatabaseError);
});
