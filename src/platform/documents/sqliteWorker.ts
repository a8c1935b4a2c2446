// Browsers give direct access to files only inside a worker. This one has all databases.
import './sqliteWorkerGlobals';
import startSqlite, { type Database, type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import wasmAddress from '@sqlite.org/sqlite-wasm/sqlite3.wasm';
import type { SqlValue } from './sqlite';

/** What the page asks for. Databases go by the names of their files. */
export type Task =
  | { does: 'open' | 'close' | 'remove'; file: string }
  | { does: 'run'; file: string; sql: string; values: SqlValue[] }
  | { does: 'list' };

export type Answer = { id: number } & ({ result: SqlValue[][] } | { message: string; isDamage: boolean });

const CORRUPT = 11;
const NOT_A_DATABASE = 26;

const databases = new Map<string, Database>();
let files: Promise<SAHPoolUtil> | undefined;

async function openFiles(): Promise<SAHPoolUtil> {
  const start = startSqlite as (options: { locateFile(): string }) => ReturnType<typeof startSqlite>;
  const sqlite = await start({ locateFile: () => wasmAddress });
  return sqlite.installOpfsSAHPoolVfs({ name: 'documents' });
}

async function perform(task: Task): Promise<SqlValue[][]> {
  files ??= openFiles();
  const pool = await files;
  switch (task.does) {
    case 'open':
      // A database and its journal each take a place.
      await pool.reserveMinimumCapacity(Number(pool.getFileCount()) + 4);
      databases.set(task.file, new pool.OpfsSAHPoolDb(`/${task.file}`));
      return [];
    case 'close':
      databases.get(task.file)?.close();
      databases.delete(task.file);
      return [];
    case 'remove':
      pool.unlink(`/${task.file}`);
      return [];
    case 'list':
      return pool.getFileNames().map((path) => [path.slice(1)]);
    case 'run': {
      const database = databases.get(task.file);
      if (!database) throw new Error('The database is closed.');
      const { sql, values } = task;
      return database.exec({
        sql,
        bind: values,
        rowMode: 'array',
        returnValue: 'resultRows',
      }) as SqlValue[][];
    }
  }
}

globalThis.onmessage = async ({ data: { id, task } }: MessageEvent<{ id: number; task: Task }>) => {
  const answer = await perform(task).then(
    (result): Answer => ({ id, result }),
    (failure): Answer => ({
      id,
      message: failure.message,
      isDamage: [CORRUPT, NOT_A_DATABASE].includes(failure.resultCode & 0xff),
    }),
  );
  globalThis.postMessage(answer);
};
