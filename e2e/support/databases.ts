import { join } from 'node:path';
import Sqlite from 'better-sqlite3';
import type { Page } from 'playwright-core';
import { toDatabaseFileName } from '../../src/platform/documentDatabase/fileNames';

export const SYSTEM_DATABASE = 'zizaziVizeri';
export const EVENT_DATABASE_PREFIX = 'tarnelEventDB';

/** Size of the header that SQLite's OPFS pool puts in front of each file. It begins with the name of the database. */
const FILE_HEADER_BYTES = 4096;

/** Documents as JSON text by id, in maps by the name of the database. */
type Databases = Map<string, Map<string, string>>;

/** Reads all of the app's databases. */
export async function readDatabases(page: Page): Promise<Databases> {
  await page.addScriptTag({ path: join(__dirname, 'readFiles.js') });
  for (;;) {
    const files = await page.evaluate<string[]>('readFiles()');
    try {
      return toDatabases(files);
    } catch (failure) {
      // The app was writing to the database, so it has to be read again. `instanceof` wouldn't work: better-sqlite3's
      // native module throws the error class of the first test file that loaded it.
      if ((failure as Error).name !== 'SqliteError') throw failure;
    }
  }
}

function toDatabases(files: string[]): Databases {
  return new Map(
    files.flatMap((file) => {
      const bytes = Buffer.from(file, 'base64');
      const [, name] = /^\/(.+)\.documents\0/.exec(bytes.subarray(0, 512).toString()) ?? [];
      return name ? [[name, readDocuments(bytes.subarray(FILE_HEADER_BYTES))]] : [];
    }),
  );
}

function readDocuments(file: Buffer): Map<string, string> {
  const database = new Sqlite(file, { readonly: true });
  try {
    const rows = database.prepare<[], [string, string]>('SELECT id, body FROM documents').raw().all();
    return new Map(rows);
  } finally {
    database.close();
  }
}

/** Runs SQL in the app's own worker, since only that can access the files. */
async function runInApp(page: Page, name: string, sql: string): Promise<void> {
  const [worker] = page.workers();
  if (!worker) throw new Error('The app has opened no database.');
  const task = { does: 'run', file: toDatabaseFileName(name), sql, values: [] };
  await worker.evaluate(`onmessage(${JSON.stringify({ data: { id: 0, task } })})`);
}

/**
 * Adds the field to every document, in a transaction that stays open. It is too large for the cache, so SQLite
 * already writes the changes to the file.
 */
export const startUncommittedUpdate = (page: Page, name: string, field: string): Promise<void> =>
  runInApp(
    page,
    name,
    `PRAGMA cache_size = 1; BEGIN;
    UPDATE documents SET body = json_set(body, '$.${field}', 1);
    CREATE TABLE filling AS SELECT randomblob(1000000)`,
  );

/**
 * Overwrites the documents of all databases with this prefix, on the disk and in the cache, while the app is using
 * them.
 */
export async function damageOpenDatabases(page: Page, prefix: string): Promise<void> {
  const names = [...(await readDatabases(page)).keys()].filter((name) => name.startsWith(prefix));
  for (const name of names) {
    await runInApp(
      page,
      name,
      `UPDATE sqlite_dbpage SET data = zeroblob(length(data))
      WHERE pgno IN (SELECT pageno FROM dbstat WHERE name = 'documents');
      PRAGMA shrink_memory`,
    );
  }
}

/**
 * Damages the databases whose names contain the text. The app must not be running: it would notice the damage too
 * late.
 */
export async function damageDatabases(page: Page, name: string): Promise<void> {
  await page.addScriptTag({ path: join(__dirname, 'damageDatabases.js') });
  await page.evaluate(`damageDatabases('${name}')`);
}
