import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { env } from 'node:process';
import Sqlite from 'better-sqlite3';

interface Options {
  name: string;
  location: string;
  encryptionKey: string;
}

/** Opens the file with the database engine of phones; see `support/databaseEngine.ts`. */
function open({ name, location, encryptionKey }: Options) {
  mkdirSync(location, { recursive: true });
  const database = new Sqlite(join(location, name), { nativeBinding: env.PHONE_DATABASE_ENGINE });
  database.pragma(`key = "${encryptionKey}"`);

  function run(sql: string, values: unknown[]): unknown[] {
    const statement = database.prepare(sql);
    if (statement.reader) return statement.raw().all(values);
    statement.run(values);
    return [];
  }
  return {
    async executeRaw(sql: string, values: unknown[] = []) {
      try {
        return { rawRows: run(sql, values) };
      } catch (failure) {
        // op-sqlite throws plain errors. The app doesn't know the error class of better-sqlite3.
        throw new Error(`[op-sqlite] ${(failure as Error).message}`);
      }
    },
    close: () => void database.close(),
  };
}

/**
 * Fake of op-sqlite's native module. `name` is the constant that holds the databases' folder, which differs by
 * system.
 */
export const createSqlite = (name: 'IOS_LIBRARY_PATH' | 'ANDROID_DATABASE_PATH', folder: string) => ({
  getConstants: () => ({ [name]: folder }),
  install: () => Object.assign(globalThis, { __OPSQLiteProxy: { open } }),
});
