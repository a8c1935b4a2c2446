import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { documentContract } from './contract';
import { createDriver } from './driver.node';
import { createEngine, type DocumentEngine } from './engine';
import { UnreadableDatabaseError } from './errors';
import { toFileName } from './fileNames';
import { buildQuery, expression, fullTextSearch } from './query';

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

/** An engine that notes the statements which contain the text. */
function createWatchedEngine(text: string) {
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

test('documents that are asked for together are read together, but never across a write', async () => {
  const { documents, statements } = createWatchedEngine('SELECT id, body');
  await documents.openDatabase('reads', '');
  await documents.saveDocument('reads', 'a', { name: 'old' });
  const read = async (id: string) => (await documents.getDocument('reads', id))?.name;

  const before = ['a', 'missing', 'a'].map(read);
  const saved = documents.saveDocument('reads', 'a', { name: 'new' });
  expect(await Promise.all([...before, read('a')])).toEqual(['old', undefined, 'old', 'new']);
  expect(statements).toHaveLength(2);
  await saved;
  await documents.closeDatabase('reads');
});

test('the same query is answered once, with rows for each caller, but never across a write', async () => {
  const { documents, statements } = createWatchedEngine('FROM documents d0');
  await documents.openDatabase('queries', '');
  await documents.saveDocument('queries', 'a', { name: 'old' });
  const ask = () => documents.queryDatabase('queries', buildQuery().select('*').build());

  const before = [ask(), ask()];
  const saved = documents.saveDocument('queries', 'a', { name: 'new' });
  const answers = await Promise.all([...before, ask()]);
  expect(answers).toMatchObject([[{ name: 'old' }], [{ name: 'old' }], [{ name: 'new' }]]);
  expect(answers[0]?.[0]).not.toBe(answers[1]?.[0]);
  expect(statements).toHaveLength(2);
  await saved;
  await documents.closeDatabase('queries');
});

test('a live query runs again only for the types that it reads', async () => {
  const { documents, statements } = createWatchedEngine('FROM documents d0');
  await documents.openDatabase('live', '');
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

test('a search finds every Latin letter, with its accent or without', async () => {
  const documents = createEngine(createDriver(folder));
  await documents.openDatabase('letters', '');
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

type Damage = (content: Uint8Array<ArrayBuffer>) => Uint8Array<ArrayBuffer>;

async function createDamaged(damage: Damage) {
  const documents = createEngine(createDriver(folder));
  await documents.openDatabase('damaged', '');
  const document = { name: 'x'.repeat(1000) };
  for (let id = 0; id < 50; id += 1) await documents.saveDocument('damaged', String(id), document);
  await documents.closeDatabase('damaged');
  const file = join(folder, toFileName('damaged'));
  writeFileSync(file, damage(new Uint8Array(readFileSync(file))));
  return documents;
}

test.each<[string, Damage]>([
  ['noise, as it looks with another password', (content) => content.fill(0x6e)],
  ['its end is missing', (content) => content.subarray(0, content.length / 2)],
])('a damaged file is refused, and can be deleted: %s', async (_damage, damage) => {
  const documents = await createDamaged(damage);

  await expect(documents.openDatabase('damaged', '')).rejects.toThrow(UnreadableDatabaseError);
  await documents.deleteAllDatabases();
  await documents.openDatabase('damaged', '');
  expect(await documents.getDocument('damaged', '1')).toBeUndefined();
  await documents.closeDatabase('damaged');
});

test.each<[string, (documents: DocumentEngine) => Promise<unknown>]>([
  ['a query', (documents) => documents.queryDatabase('damaged', buildQuery().build())],
  ['a transaction', (documents) => documents.purgeDocumentsByChannel('damaged', ['private'])],
])('an opening reads the whole file only after %s has met damage', async (_work, work) => {
  const documents = await createDamaged((content) =>
    content.fill(0, content.length / 2, content.length / 2 + 8192),
  );
  await documents.openDatabase('damaged', '');
  await expect(work(documents)).rejects.toThrow(UnreadableDatabaseError);
  await documents.closeDatabase('damaged');

  await expect(documents.openDatabase('damaged', '')).rejects.toThrow(UnreadableDatabaseError);
});

test('a process killed while it writes or deletes loses nothing that it had confirmed', async () => {
  const writer = bundleWriter();
  const lives = Array.from({ length: 12 }, (_, life) =>
    checkAfterKill(writer, join(folder, String(life)), life * 9),
  );
  await Promise.all(lives);
}, 60_000);

const PACKAGES = join(__dirname, '../../../node_modules');

/** Once for all: processes that each compile their modules keep the whole machine busy. */
function bundleWriter(): string {
  const bundle = join(folder, 'killedWriter.js');
  const source = join(__dirname, 'killedWriter.ts');
  const options = ['--bundle', '--platform=node', '--packages=external', '--log-level=warning'];
  execFileSync(join(PACKAGES, '.bin/esbuild'), [source, ...options, `--outfile=${bundle}`]);
  return bundle;
}

async function checkAfterKill(writer: string, place: string, life: number): Promise<void> {
  const said = await killWriter(writer, place, life);
  const generation = said.slice(said.lastIndexOf('deleted') + 1);
  const stored = generation.filter((word) => word === 'stored').length;

  const documents = createEngine(createDriver(place));
  await documents.openDatabase('killed', '');
  const batches = (await documents.queryDatabase(
    'killed',
    buildQuery().select(['batch']).build(),
  )) as unknown[];
  const position = Number((await documents.replicationStore('killed').readPosition('replicator')) ?? 0);
  // Every batch is there as a whole, and its position with it.
  expect(batches).toHaveLength(position * BATCH_SIZE);
  // The last step may have been done without a chance to say so.
  const isDeleting = generation.includes('deleting');
  expect(isDeleting ? [0, stored] : [stored, stored + 1]).toContain(position);
  if (position) {
    const words = fullTextSearch('NAMES').matchesAll(`batch ${position}`);
    const found = await documents.queryDatabase('killed', buildQuery().select(['id']).where(words).build());
    expect(found.length).toBeGreaterThanOrEqual(BATCH_SIZE);
  }
  await documents.closeDatabase('killed');
}

const BATCH_SIZE = 40;

/** Resolves to the words that it said. */
async function killWriter(bundle: string, place: string, life: number): Promise<string[]> {
  const writer = spawn(process.execPath, [bundle, String(BATCH_SIZE)], {
    env: { ...process.env, NODE_PATH: PACKAGES, DOCUMENTS_FOLDER: place },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  let said = '';
  writer.stdout.on('data', (words) => {
    said += words;
  });
  await once(writer.stdout, 'data');
  await wait(life);
  writer.kill('SIGKILL');
  await once(writer, 'close');
  return said.trim().split('\n');
}
