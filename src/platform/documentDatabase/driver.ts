import { ANDROID_DATABASE_PATH, IOS_LIBRARY_PATH, open } from '@op-engineering/op-sqlite';
import { Directory, File } from 'expo-file-system';
import { fromDatabaseFileName, JOURNAL_SUFFIXES, toDatabaseFileName } from './fileNames';
import { type Connection, type Driver, DURABLE_SETTINGS, type SqlValue, startConnection } from './sqlite';

/** Without `fullfsync`, a disk on iOS may report data as written that is still in its own cache. */
const SETTINGS = [...DURABLE_SETTINGS, 'fullfsync = ON'];

/** Creates the driver for phones. It encrypts databases with their passwords. */
export const createDriver = (folder: string): Driver => ({
  open: async (name, password) =>
    startConnection(name, connect(folder, name, password), SETTINGS, isCorruption),
  async remove(name) {
    // Deletes the database itself first. If the process ends in between, SQLite ignores the remaining files.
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
  // In this format, the password is the key itself. Otherwise, SQLCipher derives a key from the password, which takes
  // longer than all other steps of opening a database.
  const encryptionKey = `x'${password}'`;
  const database = open({ name: toDatabaseFileName(name), location: folder, encryptionKey });
  return {
    run: async (sql, values = []) => (await database.executeRaw(sql, values)).rawRows as SqlValue[][],
    async close() {
      database.close();
    },
  };
}

/**
 * Messages for corrupted files, of SQLite and of its full-text search. op-sqlite 18 only passes on SQLite's messages,
 * not the error codes.
 */
const CORRUPTION_MESSAGE =
  /file is not a database|disk image is malformed|fts5: corrupt|vtable constructor failed/;

const isCorruption = (failure: unknown): boolean =>
  failure instanceof Error && CORRUPTION_MESSAGE.test(failure.message);
