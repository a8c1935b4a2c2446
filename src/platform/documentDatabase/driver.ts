import { ANDROID_DATABASE_PATH, IOS_LIBRARY_PATH, open } from '@op-engineering/op-sqlite';
import { Directory, File } from 'expo-file-system';
import { fromDatabaseFileName, JOURNAL_SUFFIXES, toDatabaseFileName } from './fileNames';
import { type Connection, type Driver, DURABLE_SETTINGS, type SqlValue, startConnection } from './sqlite';

/** On iOS a disk may otherwise hold in its own memory what it says is written. */
const SETTINGS = [...DURABLE_SETTINGS, 'fullfsync = ON'];

/** Databases on phones, encrypted with their passwords. */
export const createDriver = (folder: string): Driver => ({
  open: async (name, password) =>
    startConnection(name, connect(folder, name, password), SETTINGS, isCorruption),
  async remove(name) {
    // The file itself goes first: without it, what a broken-off removal leaves behind counts for nothing.
    for (const suffix of ['', ...JOURNAL_SUFFIXES]) {
      const file = new File(`file://${folder}`, toDatabaseFileName(name) + suffix);
      if (file.exists) file.delete();
    }
  },
  async list() {
    const files = new Directory(`file://${folder}`);
    return files.exists ? files.list().flatMap((file) => fromDatabaseFileName(file.name) ?? []) : [];
  },
});

export const driver = createDriver(`${IOS_LIBRARY_PATH ?? ANDROID_DATABASE_PATH}/documents`);

function connect(folder: string, name: string, password: string): Connection {
  // Written like this, the password is the key. Else a key is derived from it, which takes longer than all else.
  const encryptionKey = `x'${password}'`;
  const database = open({ name: toDatabaseFileName(name), location: folder, encryptionKey });
  return {
    run: async (sql, values = []) => (await database.executeRaw(sql, values)).rawRows as SqlValue[][],
    async close() {
      database.close();
    },
  };
}

/** The library hands on SQLite's own words, without its codes. Its search has words of its own. */
const CORRUPTION_MESSAGE =
  /file is not a database|disk image is malformed|fts5: corrupt|vtable constructor failed/;

const isCorruption = (failure: unknown): boolean =>
  failure instanceof Error && CORRUPTION_MESSAGE.test(failure.message);
