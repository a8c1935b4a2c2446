import { join } from 'node:path';
import Sqlite from 'better-sqlite3';
import type { Page } from 'playwright-core';
import { toDatabaseFileName } from '../../src/platform/documentDatabase/fileNames';

export const SYSTEM_DATABASE = 'zizaziVizeri';
/** What the names of all event databases begin with. */
export const EVENT_DATABASE_PREFIX = 'tarnelEventDB';

/** The browser puts so many bytes in front of a file; they begin with its name. */
const FILE_HEADER_BYTES = 4096;

/** By the names of the databases, the text of each document by its id. */
type Databases = Map<string, Map<string, string>>;

/** What the phone keeps. */
export async function readDatabases(page: Page): Promise<Databases> {
  await page.addScriptTag({ path: join(__dirname, 'readFiles.js') });
  for (;;) {
    const files = await page.evaluate<string[]>('readFiles()');
    try {
      return toDatabases(files);
    } catch (failure) {
      // The app was writing meanwhile. The native module throws the class of the first test file that loaded it.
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

/** By the hand of the app's own worker, which holds the files. */
async function runInApp(page: Page, name: string, sql: string): Promise<void> {
  const [worker] = page.workers();
  if (!worker) throw new Error('The app has opened no database.');
  const task = { does: 'run', file: toDatabaseFileName(name), sql, values: [] };
  await worker.evaluate(`onmessage(${JSON.stringify({ data: { id: 0, task } })})`);
}

/** Gives every document the field, in a transaction that stays open and has outgrown its memory into the file. */
export const startUncommittedUpdate = (page: Page, name: string, field: string): Promise<void> =>
  runInApp(
    page,
    name,
    `PRAGMA cache_size = 1; BEGIN;
    UPDATE documents SET body = json_set(body, '$.${field}', 1);
    CREATE TABLE filling AS SELECT randomblob(1000000)`,
  );

/** Those whose names begin with the text lose their documents on the disk and in memory, while the app goes on. */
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

/** Those whose names contain the text. The app must not run: it would notice too late. */
export async function damageDatabases(page: Page, name: string): Promise<void> {
  await page.addScriptTag({ path: join(__dirname, 'damageDatabases.js') });
  await page.evaluate(`damageDatabases('${name}')`);
}
