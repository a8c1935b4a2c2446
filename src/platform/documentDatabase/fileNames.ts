const SUFFIX = '.documents';

/**
 * Returns the file name of a database. It is encoded because names contain texts from links, which could otherwise lead
 * to another folder.
 */
export const toDatabaseFileName = (databaseName: string): string =>
  encodeURIComponent(databaseName).replaceAll('%', '=') + SUFFIX;

/** Returns the name of the database in a file, or undefined if the file is no database. */
export const fromDatabaseFileName = (file: string): string | undefined =>
  file.endsWith(SUFFIX) ? decodeURIComponent(file.slice(0, -SUFFIX.length).replaceAll('=', '%')) : undefined;

/** Suffixes of the files that SQLite creates beside a database while it is in use. */
export const JOURNAL_SUFFIXES = ['-wal', '-shm', '-journal'];
