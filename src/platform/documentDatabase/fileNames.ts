const SUFFIX = '.documents';

/** Names hold texts from links: encoded, none of them leads out of the folder. */
export const toDatabaseFileName = (databaseName: string): string =>
  encodeURIComponent(databaseName).replaceAll('%', '=') + SUFFIX;

/** Nothing for the files beside the databases. */
export const fromDatabaseFileName = (file: string): string | undefined =>
  file.endsWith(SUFFIX) ? decodeURIComponent(file.slice(0, -SUFFIX.length).replaceAll('=', '%')) : undefined;

/** What SQLite keeps beside a database while it is in use. */
export const JOURNAL_SUFFIXES = ['-wal', '-shm', '-journal'];
