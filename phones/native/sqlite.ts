import Sqlite from 'better-sqlite3';

/** In memory and not encrypted; a closed database keeps what it holds. */
const databases = new Map<string, Sqlite.Database>();

function open({ name, location }: { name: string; location: string }) {
  // By its empty file, a database is found among the others.
  const { File } = require('expo-file-system');
  new File(`file://${location}`, name).create({ intermediates: true, overwrite: true });
  const database = databases.get(name) ?? new Sqlite(':memory:');
  databases.set(name, database);
  return {
    async executeRaw(sql: string, values: unknown[] = []) {
      const statement = database.prepare(sql);
      if (statement.reader) return { rawRows: statement.raw().all(values) };
      statement.run(values);
      return { rawRows: [] };
    },
    close: () => undefined,
  };
}

export const sqlite = {
  getConstants: () =>
    process.env.EXPO_OS === 'ios'
      ? { IOS_LIBRARY_PATH: '/Library' }
      : { ANDROID_DATABASE_PATH: '/databases' },
  install: () => Object.assign(globalThis, { __OPSQLiteProxy: { open } }),
};
