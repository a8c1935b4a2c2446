import { createDatabase, type Database } from './database';
import type { Query } from './query';
import type { Driver } from './sqlite';
import type { DocumentChangeFilter, ReplicationStore, StoredDocument } from './types';

export type DocumentEngine = ReturnType<typeof createEngine>;

/** Creates the operations on a driver's document databases. Each database is identified by its name. */
export function createEngine(driver: Driver) {
  const databases = new Map<string, Database>();

  function find(name: string): Database {
    const database = databases.get(name) ?? createDatabase(driver, name);
    databases.set(name, database);
    return database;
  }

  async function queryDatabase<Row = StoredDocument>(
    name: string,
    query: Query,
    callback?: (report: { resultSet: Row[] }) => void,
    queryId?: string,
  ): Promise<Row[]> {
    const rows =
      callback && queryId !== undefined
        ? find(name).watchQuery(queryId, query, ({ resultSet }) =>
            callback({ resultSet: resultSet as Row[] }),
          )
        : find(name).query(query);
    return (await rows) as Row[];
  }

  return {
    /** Opens a database, or creates it if there is none. Throws `UnreadableDatabaseError`. */
    openDatabase: (name: string, password: string): Promise<void> => find(name).open(password),
    /**
     * Checks an open database if an operation has found corrupted data. Throws `UnreadableDatabaseError` if it is
     * damaged.
     */
    checkDatabase: (name: string): Promise<void> => find(name).check(),
    closeDatabase: (name: string): Promise<void> => find(name).close(),
    deleteDatabase: (name: string): Promise<void> => find(name).remove(),
    async deleteAllDatabases(): Promise<void> {
      for (const name of new Set([...databases.keys(), ...(await driver.list())])) await find(name).remove();
    },
    getDatabases: async () => ({ databases: await driver.list() }),
    getDatabaseInformation: (name: string) => find(name).measure(),
    listPositions: (name: string) => find(name).listPositions(),

    getDocument: (name: string, id: string): Promise<StoredDocument | undefined> =>
      find(name).getDocument(id),
    /** Saves a document, and replaces the stored one with the same id. */
    saveDocument: (name: string, id: string, document: StoredDocument): Promise<void> =>
      find(name).changeDocuments([{ id, document }]),
    /** Replaces the stored document with the result of `update`. Nothing else is saved in between. */
    updateDocument: <Document extends StoredDocument>(
      name: string,
      id: string,
      update: (stored: StoredDocument | undefined) => Document,
    ): Promise<Document> => find(name).updateDocument(id, update),
    deleteDocument: (name: string, id: string): Promise<void> => find(name).changeDocuments([{ id }]),
    /** Deletes the documents of channels, but only on this phone. */
    purgeDocumentsByChannel: (name: string, channels: string[]): Promise<void> =>
      find(name).purgeChannels(channels),
    purgeDocumentsByType: (name: string, types: string[]): Promise<void> => find(name).purgeTypes(types),

    /**
     * Runs a query. With a callback and a query id, the query is live until `unsubscribeQuery`: the callback gets the
     * first result, and then each changed one.
     */
    queryDatabase,
    async unsubscribeQuery(name: string, queryId: string): Promise<void> {
      find(name).unwatchQuery(queryId);
    },
    /**
     * Calls back with the ids of changed documents. The filter has to match the whole id. Resolves to a function that
     * ends the subscription.
     */
    async subscribeToDocumentChanges(
      name: string,
      filter: DocumentChangeFilter,
      callback: (report: { changedIds: string[] }) => void,
    ): Promise<() => Promise<void>> {
      const unsubscribe = find(name).watchIds(filter, callback);
      return async () => unsubscribe();
    },

    createIndex: (name: string, indexName: string, fields: string[]): Promise<void> =>
      find(name).createIndex('value', indexName, fields),
    createFullTextIndex: (name: string, indexName: string, fields: string[]): Promise<void> =>
      find(name).createIndex('text', indexName, fields),

    replicationStore: (name: string): ReplicationStore => find(name),
  };
}
