/** Thrown if the file is damaged or the password is wrong, which can't be distinguished. */
export class UnreadableDatabaseError extends Error {
  override readonly name = 'UnreadableDatabaseError';

  constructor(databaseName: string, cause: unknown) {
    super(`The database "${databaseName}" is damaged or has another password.`, { cause });
  }
}

/** Thrown in browsers if another tab uses the databases. Nothing is wrong with them. */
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

/** Thrown for an invalid query. The message never contains values from the query. */
export class InvalidQueryError extends Error {
  override readonly name = 'InvalidQueryError';
}
