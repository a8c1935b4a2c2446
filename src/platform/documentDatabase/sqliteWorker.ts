// Runs SQLite for all databases of the page. Browsers allow direct access to files only from a worker.
import './sqliteWorkerGlobals';
import type { Database } from '@sqlite.org/sqlite-wasm';
import { DatabasesInUseError } from './errors';
import type { SqlValue } from './sqlite';
import { type DatabaseFiles, openDatabaseFiles } from './sqliteWorkerFiles';

/** Request from the page. Databases are identified by the names of their files. */
export type Task =
  | { does: 'open' | 'close' | 'remove'; file: string }
  | { does: 'run'; file: string; sql: string; values: SqlValue[] }
  | { does: 'list' };

/** Kind of an error, which replaces its class: classes are lost when an error is sent to the page. */
export type FailureKind = 'damage' | 'inUse' | 'other';

export type WorkerResponse = { id: number } & (
  | { result: SqlValue[][] }
  | { message: string; kind: FailureKind }
);

const CORRUPT = 11;
const NOT_A_DATABASE = 26;

const databases = new Map<string, Database>();
let files: Promise<DatabaseFiles> | undefined;

async function perform(task: Task): Promise<SqlValue[][]> {
  files ??= openDatabaseFiles().catch((failure) => {
    if (failure instanceof DatabasesInUseError) files = undefined;
    // Ends this worker after it has responded: the page terminates a worker that reports an error. Only a new worker
    // can open the files that this one has already opened.
    else setTimeout(() => reportError(failure));
    throw failure;
  });
  const { pool, openDatabase } = await files;
  switch (task.does) {
    case 'open':
      databases.set(task.file, await openDatabase(task.file));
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

function classify(failure: { resultCode?: number }): FailureKind {
  const isDamage = [CORRUPT, NOT_A_DATABASE].includes((failure.resultCode ?? 0) & 0xff);
  if (isDamage) return 'damage';
  return failure instanceof DatabasesInUseError ? 'inUse' : 'other';
}

globalThis.onmessage = async ({ data: { id, task } }: MessageEvent<{ id: number; task: Task }>) => {
  const response = await perform(task).then(
    (result): WorkerResponse => ({ id, result }),
    (failure): WorkerResponse => ({ id, message: failure.message, kind: classify(failure) }),
  );
  globalThis.postMessage(response);
};
