import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import Sqlite from 'better-sqlite3';

interface Options {
  name: string;
  location: string;
  encryptionKey: string;
}

/** Opens the file with the phones' own database engine; see support/databaseEngine.ts. */
function open({ name, location, encryptionKey }: Options) {
  const path = join(location, name);
  mkdirSync(location, { recursive: true });
  // The app lists and deletes files by way of Expo, which keeps them in memory here.
  const { File } = require('expo-file-system');
  const entry = new File(`file://${location}`, name);
  if (!entry.exists) {
    rmSync(path, { force: true });
    entry.create({ intermediates: true });
  }
  const database = new Sqlite(path, { nativeBinding: process.env.PHONE_DATABASE_ENGINE });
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
        // As plain as a phone's. Its own class is that of another test file.
        throw new Error(`[op-sqlite] ${(failure as Error).message}`);
      }
    },
    close: () => void database.close(),
  };
}

/** A phone begins without databases, and so does each test file. */
const folder = mkdtempSync(join(String(process.env.PHONE_DATABASES), 'phone-'));

export const sqlite = {
  getConstants: () =>
    process.env.EXPO_OS === 'ios' ? { IOS_LIBRARY_PATH: folder } : { ANDROID_DATABASE_PATH: folder },
  install: () => Object.assign(globalThis, { __OPSQLiteProxy: { open } }),
};
