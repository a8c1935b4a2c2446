import { UnreadableDatabaseError } from './errors';

export type SqlValue = string | number | null;

/** One open SQLite file. Callers run one statement at a time. */
export interface Connection {
  /** Answers the rows as lists of values. */
  run(sql: string, values?: SqlValue[]): Promise<SqlValue[][]>;
  close(): Promise<void>;
}

/** What a platform does to have SQLite files. Each is one database, and goes by the database's name. */
export interface Driver {
  /** Creates the file when there is none. Throws `UnreadableDatabaseError`. */
  open(name: string, password: string): Promise<Connection>;
  /** Removes the file of a closed database, if there is one, however damaged it is. */
  remove(name: string): Promise<void>;
  list(): Promise<string[]>;
}

/**
 * Prepares a new connection. A file that has another password, or has lost its beginning or its end, is refused
 * here. Damage further in shows when a statement meets it: either way as an `UnreadableDatabaseError`.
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

/** A number in the file's first page, which can be written whatever has befallen the others. */
const INTEGRITY_FLAG = 'PRAGMA user_version';

/** Has `checkIntegrityIfFlagged` read the whole file, now or in a later run. Not within a transaction. */
export async function flagForIntegrityCheck(connection: Connection): Promise<void> {
  await connection.run(`${INTEGRITY_FLAG} = 1`);
}

/** Reads the whole file, if it is in doubt, and refuses it if it is damaged. */
export async function checkIntegrityIfFlagged(name: string, connection: Connection): Promise<void> {
  const [[isFlagged] = []] = await connection.run(INTEGRITY_FLAG);
  if (!isFlagged) return;
  const [[finding] = []] = await connection.run('PRAGMA integrity_check(1)');
  if (finding !== 'ok') throw new UnreadableDatabaseError(name, finding);
  await connection.run(`${INTEGRITY_FLAG} = 0`);
}

/**
 * What is written is on the disk before its writer goes on. The log and the cache are large, as a download
 * changes the same pages again and again.
 */
export const DURABLE_SETTINGS = [
  'journal_mode = WAL',
  'synchronous = FULL',
  'wal_autocheckpoint = 4000',
  'cache_size = -16000',
];

/** All or nothing, even when the process dies on the way. */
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
    // After some failures, such as a full disk, SQLite has rolled back by itself and refuses to do it again.
    await connection.run('ROLLBACK').catch(() => undefined);
    throw failure;
  }
}

/**
 * For what can be made again: a download, an index. It outlives the process all the same, but should the phone
 * itself fail in the next moments, the whole transaction may be gone. Spares the wait for the disk.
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

/** Many rows with few statements: each one costs a way to SQLite's own thread and back. */
export async function insertRows(connection: Connection, into: string, rows: SqlValue[][]): Promise<void> {
  const placeholders = `(${rows[0]?.map(() => '?').join(', ')})`;
  for (let start = 0; start < rows.length; start += ROWS_PER_STATEMENT) {
    const part = rows.slice(start, start + ROWS_PER_STATEMENT);
    // Several times as fast as `flat`.
    const values = ([] as SqlValue[]).concat(...part);
    await connection.run(`INSERT INTO ${into} VALUES ${part.map(() => placeholders).join(', ')}`, values);
  }
}

/** What follows IN, for a list of any length that is bound as one JSON text. */
export const jsonListValues = (list = '?'): string => `(SELECT value FROM json_each(${list}))`;
