import startSqlite, { type Database, type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import wasmUrl from '@sqlite.org/sqlite-wasm/sqlite3.wasm';
import { DatabasesInUseError } from './errors';

/** Databases in the origin private file system. Only one tab at a time can use them. */
export interface DatabaseFiles {
  pool: SAHPoolUtil;
  openDatabase(file: string): Promise<Database>;
}

/** Time to wait for the files. After a reload, the previous page releases them a moment later. */
const LOCK_TIMEOUT_MS = 3_000;

/**
 * Interval for looking up the folder. In private windows, Chromium loses files that nobody has looked up for ten
 * minutes.
 */
const KEEP_ALIVE_INTERVAL_MS = 4 * 60_000;

const FOLDER = '.documents';

/** Opens the file system for databases. Throws `DatabasesInUseError` if another tab uses it. */
export async function openDatabaseFiles(): Promise<DatabaseFiles> {
  const start = startSqlite as (options: { locateFile(): string }) => ReturnType<typeof startSqlite>;
  const sqlite = await start({ locateFile: () => wasmUrl });
  await lockFiles();
  const pool = await preventFolderRemoval(() =>
    sqlite.installOpfsSAHPoolVfs({ name: 'documents', directory: FOLDER }),
  );
  const root = await navigator.storage.getDirectory();
  // Looks up the folder regularly, because reading and writing open files doesn't count.
  setInterval(() => root.getDirectoryHandle(FOLDER), KEEP_ALIVE_INTERVAL_MS);
  const allowRollback = prepareRollback(sqlite);
  return {
    pool,
    async openDatabase(file) {
      // Makes sure that the pool has four unused files. A new database takes two: one for itself, and one for its
      // journal.
      await pool.reserveMinimumCapacity(Number(pool.getFileCount()) + 4);
      const database = new pool.OpfsSAHPoolDb(`/${file}`);
      allowRollback(database);
      return database;
    },
  };
}

/** Locks the files for as long as this worker lives. */
function lockFiles(): Promise<void> {
  return new Promise((resolve, reject) => {
    const holdLock = () => new Promise(() => resolve());
    navigator.locks
      .request('documents', { signal: AbortSignal.timeout(LOCK_TIMEOUT_MS) }, holdLock)
      .catch((cause) => reject(new DatabasesInUseError(cause)));
  });
}

/**
 * Runs a task while folders can't be deleted. If the pool of sqlite-wasm 3.51 can't open one of its files, as on a full
 * disk, it would delete all databases.
 */
async function preventFolderRemoval<Result>(task: () => Promise<Result>): Promise<Result> {
  const folders = FileSystemDirectoryHandle.prototype;
  const { removeEntry } = folders;
  folders.removeEntry = async function (name, options) {
    if (options?.recursive) throw new Error('The folder of the databases must not be deleted.');
    return removeEntry.call(this, name);
  };
  try {
    return await task();
  } finally {
    folders.removeEntry = removeEntry;
  }
}

/**
 * Lets SQLite roll back a transaction that a closed page has left unfinished. The pool of sqlite-wasm 3.51 always
 * claims that another connection is writing to the file, which prevents the rollback. In fact, each file has only one
 * connection. Remove when the pool's own `xCheckReservedLock` returns 0.
 */
function prepareRollback({ capi, wasm }: Sqlite3Static): (database: Database) => void {
  const nobodyWrites = wasm.installFunction('i(pp)', (_file: number, result: number) => {
    wasm.poke32(result, 0);
    return capi.SQLITE_OK;
  });
  return (database) => {
    const pointer = wasm.allocPtr(1);
    database.checkRc(capi.sqlite3_file_control(database, 'main', capi.SQLITE_FCNTL_FILE_POINTER, pointer));
    // The file's struct begins with a pointer to its methods.
    const methods = new capi.sqlite3_io_methods(wasm.peekPtr(wasm.peekPtr(pointer)));
    Object.assign(methods, { $xCheckReservedLock: nobodyWrites });
    wasm.dealloc(pointer);
  };
}
