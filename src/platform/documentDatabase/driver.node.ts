import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import BetterSqlite from 'better-sqlite3';
import { fromDatabaseFileName, JOURNAL_SUFFIXES, toDatabaseFileName } from './fileNames';
import { type Connection, type Driver, DURABLE_SETTINGS, type SqlValue, startConnection } from './sqlite';

/** Creates the driver for Node.js, which tests and benchmarks use. Its databases are not encrypted. */
export const createDriver = (folder: string): Driver => ({
  async open(name) {
    mkdirSync(folder, { recursive: true });
    return startConnection(
      name,
      connect(join(folder, toDatabaseFileName(name))),
      DURABLE_SETTINGS,
      isCorruption,
    );
  },
  async remove(name) {
    // Deletes the database itself first. If the process ends in between, SQLite ignores the remaining files.
    for (const suffix of ['', ...JOURNAL_SUFFIXES])
      rmSync(join(folder, toDatabaseFileName(name) + suffix), { force: true });
  },
  async list() {
    return existsSync(folder) ? readdirSync(folder).flatMap((file) => fromDatabaseFileName(file) ?? []) : [];
  },
});

const MAX_CACHED_STATEMENTS = 100;

function connect(file: string): Connection {
  const database = new BetterSqlite(file);
  const statements = new Map<string, BetterSqlite.Statement>();
  const prepare = (sql: string): BetterSqlite.Statement => {
    const statement = statements.get(sql) ?? database.prepare(sql);
    if (statements.size >= MAX_CACHED_STATEMENTS) statements.clear();
    statements.set(sql, statement);
    return statement;
  };
  return {
    async run(sql, values = []) {
      const statement = prepare(sql);
      if (statement.reader) return statement.raw().all(values) as SqlValue[][];
      statement.run(values);
      return [];
    },
    async close() {
      database.close();
    },
  };
}

// Checks the code, because each test file has its own class of SQLite errors, and `instanceof` would fail.
const isCorruption = (failure: unknown): boolean =>
  /^SQLITE_(NOTADB|CORRUPT)/.test(String((failure as { code?: unknown }).code));

/** Driver with an empty folder for each process, unless the environment names a folder for several processes. */
export const driver = createDriver(process.env.DOCUMENTS_FOLDER ?? createOwnFolder());

/**
 * Returns the path of an empty folder for this process. Deletes the folders of ended processes first, because test
 * processes can't clean up when they end.
 */
function createOwnFolder(): string {
  // Each user has a folder of their own, because other users can't write to it.
  const folders = join(tmpdir(), `zizazi-vizeri-documents-${process.getuid?.()}`);
  mkdirSync(folders, { recursive: true });
  for (const processId of readdirSync(folders)) {
    if (!isRunning(Number(processId))) rmSync(join(folders, processId), { recursive: true, force: true });
  }
  const folder = join(folders, String(process.pid));
  rmSync(folder, { recursive: true, force: true });
  return folder;
}

function isRunning(processId: number): boolean {
  try {
    return process.kill(processId, 0);
  } catch {
    return false;
  }
}
