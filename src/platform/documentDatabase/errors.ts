/** The file is damaged, or the password is not the one it was created with: the two look the same. */
export class UnreadableDatabaseError extends Error {
  override readonly name = 'UnreadableDatabaseError';

  constructor(databaseName: string, cause: unknown) {
    super(`The database "${databaseName}" is damaged or has another password.`, { cause });
  }
}

/** Only in a browser. Nothing is wrong with the databases. */
export class DatabasesInUseError extends Error {
  override readonly name = 'DatabasesInUseError';

  constructor(cause?: unknown) {
    super('The app is open in another tab. Close that one to go on here.', { cause });
  }
}

export class DatabaseNotOpenError extends Error {
  override readonly name = 'DatabaseNotOpenError';

  constructor(databaseName: string) {
    super(`The database "${databaseName}" is not open.`);
  }
}

/** A query that this database doesn't understand. Its message never repeats the values in the query. */
export class InvalidQueryError extends Error {
  override readonly name = 'InvalidQueryError';
}
