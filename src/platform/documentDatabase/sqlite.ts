import { UnreadableDatabaseError } from './errors';

export type SqlValue = string | number | null;

/** Connection to an open SQLite file. Callers run one statement at a time. */
export interface Connection {
  /** Runs a statement, and returns each row as a list of values. */
  run(sql: string, values?: SqlValue[]): Promise<SqlValue[][]>;
  close(): Promise<void>;
}

/** A platform's access to SQLite files. Each file is one database, and is identified by the database's name. */
export interface Driver {
  /** Opens a file, or creates it if there is none. Throws `UnreadableDatabaseError`. */
  open(name: string, password: string): Promise<Connection>;
  /** Deletes the file of a closed database, if it exists. Also works if the file is damaged. */
  remove(name: string): Promise<void>;
  list(): Promise<string[]>;
}

/**
 * Applies the settings to a new connection. Throws `UnreadableDatabaseError` if the password is wrong, or if the file's
 * beginning or end is missing. Other corrupted data is only found when a statement reads it, which then throws the same
 * error.
 */
export async function startConnection(
  name: string,
  { run, close }: Connection,
  settings: string[],
  isCorruption: (failure: unknown) => boolean,
): Promise<Connection> {
  const connection: Connection = {
    run: (sql, values) =>
      run(sql, values).catch((failure) => {
        throw isCorruption(failure) ? new UnreadableDatabaseError(name, failure) : failure;
      }),
    close,
  };
  try {
    for (const setting of settings) await connection.run(`PRAGMA ${setting}`);
    return connection;
  } catch (failure) {
    await close();
    throw failure;
  }
}

/** The flag is a number in the first page of the file, so it can be written even if other pages are damaged. */
const INTEGRITY_FLAG = 'PRAGMA user_version';

/**
 * Makes the next `checkIntegrityIfFlagged` check the whole file, even if that is after a restart of the app. Not for
 * use in a transaction.
 */
export async function flagForIntegrityCheck(connection: Connection): Promise<void> {
  await connection.run(`${INTEGRITY_FLAG} = 1`);
}

/** Checks the whole file if it is flagged. Throws `UnreadableDatabaseError` if it is damaged. */
export async function checkIntegrityIfFlagged(name: string, connection: Connection): Promise<void> {
  const [[isFlagged] = []] = await connection.run(INTEGRITY_FLAG);
  if (!isFlagged) return;
  const [[finding] = []] = await connection.run('PRAGMA integrity_check(1)');
  if (finding !== 'ok') throw new UnreadableDatabaseError(name, finding);
  await connection.run(`${INTEGRITY_FLAG} = 0`);
}

/**
 * Settings with which a transaction is on the disk before the caller continues. The write-ahead log and the cache are
 * large, because a download changes the same pages again and again.
 */
export const DURABLE_SETTINGS = [
  'journal_mode = WAL',
  'synchronous = FULL',
  'wal_autocheckpoint = 4000',
  'cache_size = -16000',
];

/** Runs the work in a transaction: all of its changes are saved, or none, even if the process ends in the middle. */
export async function inTransaction<Result>(
  connection: Connection,
  work: () => Promise<Result>,
): Promise<Result> {
  await connection.run('BEGIN IMMEDIATE');
  try {
    const result = await work();
    await connection.run('COMMIT');
    return result;
  } catch (failure) {
    // After some errors, such as a full disk, SQLite has already rolled back, and a second rollback fails.
    await connection.run('ROLLBACK').catch(() => undefined);
    throw failure;
  }
}

/**
 * Runs a transaction without waiting for the disk, for data that can be created again, such as downloads and indexes.
 * The changes survive if the app's process ends. If the phone itself fails in the next moments, the whole transaction
 * may be lost.
 */
export async function inNonDurableTransaction<Result>(
  connection: Connection,
  work: () => Promise<Result>,
): Promise<Result> {
  await connection.run('PRAGMA synchronous = NORMAL');
  try {
    return await inTransaction(connection, work);
  } finally {
    await connection.run('PRAGMA synchronous = FULL');
  }
}

const ROWS_PER_STATEMENT = 500;

/** Inserts many rows with few statements, because each statement has to go to SQLite's own thread and back. */
export async function insertRows(connection: Connection, into: string, rows: SqlValue[][]): Promise<void> {
  const placeholders = `(${rows[0]?.map(() => '?').join(', ')})`;
  for (let start = 0; start < rows.length; start += ROWS_PER_STATEMENT) {
    const part = rows.slice(start, start + ROWS_PER_STATEMENT);
    // Several times as fast as `flat`.
    const values = ([] as SqlValue[]).concat(...part);
    await connection.run(`INSERT INTO ${into} VALUES ${part.map(() => placeholders).join(', ')}`, values);
  }
}

/** Returns the SQL after `IN` for a list of any length, which is bound as one JSON text. */
export const jsonListValues = (list = '?'): string => `(SELECT value FROM json_each(${list}))`;
