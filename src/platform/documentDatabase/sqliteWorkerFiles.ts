import startSqlite, { type Database, type SAHPoolUtil, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import wasmUrl from '@sqlite.org/sqlite-wasm/sqlite3.wasm';
import { DatabasesInUseError } from './errors';

/** The browser's private files. Only one tab can have them. */
export interface DatabaseFiles {
  pool: SAHPoolUtil;
  openDatabase(file: string): Promise<Database>;
}

/** In milliseconds: a page that was reloaded lets go of the files a moment later. */
const LOCK_TIMEOUT_MS = 3_000;

/** In milliseconds. In a private window, Chromium forgets files that nobody has looked up for ten minutes. */
const KEEP_ALIVE_INTERVAL_MS = 4 * 60_000;

const FOLDER = '.documents';

/** Throws `DatabasesInUseError`. */
export async function openDatabaseFiles(): Promise<DatabaseFiles> {
  const start = startSqlite as (options: { locateFile(): string }) => ReturnType<typeof startSqlite>;
  const sqlite = await start({ locateFile: () => wasmUrl });
  await lockFiles();
  const pool = await preventFolderRemoval(() =>
    sqlite.installOpfsSAHPoolVfs({ name: 'documents', directory: FOLDER }),
  );
  const root = await navigator.storage.getDirectory();
  // Reading and writing an open file doesn't count.
  setInterval(() => root.getDirectoryHandle(FOLDER), KEEP_ALIVE_INTERVAL_MS);
  const allowRollback = prepareRollback(sqlite);
  return {
    pool,
    async openDatabase(file) {
      // A database and its journal each take a place.
      await pool.reserveMinimumCapacity(Number(pool.getFileCount()) + 4);
      const database = new pool.OpfsSAHPoolDb(`/${file}`);
      allowRollback(database);
      return database;
    },
  };
}

/** For as long as this worker lives. */
function lockFiles(): Promise<void> {
  return new Promise((resolve, reject) => {
    const holdLock = () => new Promise(() => resolve());
    navigator.locks
      .request('documents', { signal: AbortSignal.timeout(LOCK_TIMEOUT_MS) }, holdLock)
      .catch((cause) => reject(new DatabasesInUseError(cause)));
  });
}

/** A pool that can't have one of its files, as on a full disk, would remove them all. */
async function preventFolderRemoval<Result>(task: () => Promise<Result>): Promise<Result> {
  const folders = FileSystemDirectoryHandle.prototype;
  const { removeEntry } = folders;
  folders.removeEntry = async function (name, options) {
    if (options?.recursive) throw new Error('The databases stay.');
    return removeEntry.call(this, name);
  };
  try {
    return await task();
  } finally {
    folders.removeEntry = removeEntry;
  }
}

/**
 * Asked whether somebody is writing to a file, the pool always says yes, so SQLite never undoes the half of a
 * transaction that a closed page has left. Nobody is: each file has one connection.
 * Remove when the pool's own `xCheckReservedLock` answers 0.
 */
function prepareRollback({ capi, wasm }: Sqlite3Static): (database: Database) => void {
  const nobodyWrites = wasm.installFunction('i(pp)', (_file: number, result: number) => {
    wasm.poke32(result, 0);
    return capi.SQLITE_OK;
  });
  return (database) => {
    const pointer = wasm.allocPtr(1);
    database.checkRc(capi.sqlite3_file_control(database, 'main', capi.SQLITE_FCNTL_FILE_POINTER, pointer));
    // A file begins with the address of its methods.
    const methods = new capi.sqlite3_io_methods(wasm.peekPtr(wasm.peekPtr(pointer)));
    Object.assign(methods, { $xCheckReservedLock: nobodyWrites });
    wasm.dealloc(pointer);
  };
}
