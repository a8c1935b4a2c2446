import { createDatabase, type Database } from './database';
import type { Query } from './query';
import type { Driver } from './sqlite';
import type { DocumentChangeFilter, ReplicationStore, StoredDocument } from './types';

export type DocumentEngine = ReturnType<typeof createEngine>;

/** The document databases of one driver, each reached by its name. */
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
    /** Creates an empty database when there is none. Throws `UnreadableDatabaseError`. */
    openDatabase: (name: string, password: string): Promise<void> => find(name).open(password),
    /** Throws `UnreadableDatabaseError` if an open database has met damage. */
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
    /** Replaces what is stored under the id. */
    saveDocument: (name: string, id: string, document: StoredDocument): Promise<void> =>
      find(name).changeDocuments([{ id, document }]),
    /** Replaces what is stored by what is made of it, and lets nothing be stored in between. */
    updateDocument: <Document extends StoredDocument>(
      name: string,
      id: string,
      update: (stored: StoredDocument | undefined) => Document,
    ): Promise<Document> => find(name).updateDocument(id, update),
    deleteDocument: (name: string, id: string): Promise<void> => find(name).changeDocuments([{ id }]),
    /** Purges remove documents from this phone only. */
    purgeDocumentsByChannel: (name: string, channels: string[]): Promise<void> =>
      find(name).purgeChannels(channels),
    purgeDocumentsByType: (name: string, types: string[]): Promise<void> => find(name).purgeTypes(types),

    /** With a callback and an id the query is live until `unsubscribeQuery`; its first report comes at once. */
    queryDatabase,
    async unsubscribeQuery(name: string, queryId: string): Promise<void> {
      find(name).unwatchQuery(queryId);
    },
    /** Reports the changed documents whose whole id matches. Resolves to what ends the subscription. */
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
