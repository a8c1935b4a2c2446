import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { env } from 'node:process';
import Sqlite from 'better-sqlite3';

interface Options {
  name: string;
  location: string;
  encryptionKey: string;
}

/** Opens the file with the phones' own database engine; see support/databaseEngine.ts. */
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
        // As plain as a phone's. Its own class is none that the app knows.
        throw new Error(`[op-sqlite] ${(failure as Error).message}`);
      }
    },
    close: () => void database.close(),
  };
}

/** The native side of op-sqlite. Each system has a name of its own for the folder of databases. */
export const createSqlite = (name: 'IOS_LIBRARY_PATH' | 'ANDROID_DATABASE_PATH', folder: string) => ({
  getConstants: () => ({ [name]: folder }),
  install: () => Object.assign(globalThis, { __OPSQLiteProxy: { open } }),
});
