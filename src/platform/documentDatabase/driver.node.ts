import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import BetterSqlite from 'better-sqlite3';
import { fromDatabaseFileName, JOURNAL_SUFFIXES, toDatabaseFileName } from './fileNames';
import { type Connection, type Driver, DURABLE_SETTINGS, type SqlValue, startConnection } from './sqlite';

/** Databases under Node, for tests and measurements. They are not encrypted. */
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
    // The file itself goes first: without it, what a broken-off removal leaves behind counts for nothing.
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

// The class of SQLite's errors is another one in every test file, so it can't tell them.
const isCorruption = (failure: unknown): boolean =>
  /^SQLITE_(NOTADB|CORRUPT)/.test(String((failure as { code?: unknown }).code));

/** Each process starts with nothing, unless several are told to share a folder. */
export const driver = createDriver(process.env.DOCUMENTS_FOLDER ?? createOwnFolder());

/** A test process ends without a chance to tidy up, so the next one does it. */
function createOwnFolder(): string {
  const folders = join(tmpdir(), 'zizazi-vizeri-documents');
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
