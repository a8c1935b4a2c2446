import { compileQuery } from './compileQuery';
import { DatabaseNotOpenError, InvalidQueryError } from './errors';
import { type Indexes, type IndexKind, readIndexes } from './indexes';
import type { Query } from './query';
import { createQueue } from './queue';
import { anyOf, type Connection, type Driver, inReplaceableTransaction, inTransaction } from './sqlite';
import {
  type ChangedDocuments,
  changeDocuments,
  createTables,
  type DocumentChange,
  purgeDocuments,
  readRevisions,
} from './tables';
import { sortKey } from './text';
import type { QueryRow, ReplicationStore, StoredDocument } from './types';
import { createWatchers, type QueryResult, type ResultListener, type Watchers } from './watchers';

/** One database of documents. Its operations run one after the other, in the order of their calls. */
export interface Database extends ReplicationStore {
  open(password: string): Promise<void>;
  close(): Promise<void>;
  /** Removes the file. A database that is open goes on as an empty one. */
  remove(): Promise<void>;
  getDocument(id: string): Promise<StoredDocument | undefined>;
  updateDocument<Document extends StoredDocument>(
    id: string,
    update: (stored: StoredDocument | undefined) => Document,
  ): Promise<Document>;
  changeDocuments(changes: DocumentChange[]): Promise<void>;
  purgeChannels(channels: string[]): Promise<void>;
  purgeTypes(types: string[]): Promise<void>;
  createIndex(kind: IndexKind, name: string, fields: string[]): Promise<void>;
  query(query: Query): Promise<QueryRow[]>;
  watchQuery(id: string, query: Query, listener: ResultListener): Promise<QueryRow[]>;
  forgetQuery: Watchers['forgetQuery'];
  watchIds: Watchers['watchIds'];
}

interface Session {
  connection: Connection;
  indexes: Indexes;
}

/** Documents list their channels as records: {"channel": "production::attendee::..."}. */
const CHANNEL = "iif(json_each.type = 'object', value ->> 'channel', value)";

export function createDatabase(driver: Driver, name: string): Database {
  const enqueue = createQueue();
  const watchers = createWatchers();
  let password: string | undefined;
  let session: Session | undefined;

  async function connect(): Promise<Session> {
    if (password === undefined) throw new DatabaseNotOpenError(name);
    session ??= await startSession(await driver.open(name, password));
    return session;
  }

  async function disconnect(): Promise<void> {
    const connection = session?.connection;
    session = undefined;
    await connection?.close();
  }

  const run = <Result>(task: (current: Session) => Promise<Result>): Promise<Result> =>
    enqueue(async () => task(await connect()));

  async function commit(
    current: Session,
    task: (current: Session) => Promise<ChangedDocuments>,
    transact = inTransaction,
  ): Promise<void> {
    watchers.report(await transact(current.connection, () => task(current)));
  }

  const write = (task: (current: Session) => Promise<ChangedDocuments>, transact = inTransaction) =>
    run((current) => commit(current, task, transact));

  const purge = (condition: string, values: string[]) =>
    write(({ connection, indexes }) =>
      purgeDocuments(connection, condition, [JSON.stringify(values)], indexes.wordLists()),
    );

  return {
    open: (givenPassword) =>
      enqueue(async () => {
        const isOpen = password !== undefined;
        password ??= givenPassword;
        try {
          await connect();
        } catch (failure) {
          if (!isOpen) password = undefined;
          throw failure;
        }
      }),
    close: () =>
      enqueue(async () => {
        password = undefined;
        watchers.clear();
        await disconnect();
      }),
    remove: () =>
      enqueue(async () => {
        await disconnect();
        await driver.remove(name);
      }),

    getDocument: (id) => run((current) => readDocument(current, id)),
    updateDocument: (id, update) =>
      run(async (current) => {
        const document = update(await readDocument(current, id));
        await commit(current, ({ connection, indexes }) =>
          changeDocuments(connection, [{ id, document }], indexes.wordLists()),
        );
        return document;
      }),
    changeDocuments: (changes) =>
      write(({ connection, indexes }) => changeDocuments(connection, changes, indexes.wordLists())),
    purgeChannels: (channels) =>
      purge(`EXISTS (SELECT 1 FROM json_each(body -> 'channels') WHERE ${CHANNEL} IN ${anyOf()})`, channels),
    purgeTypes: (types) => purge(`type IN ${anyOf()}`, types.map(sortKey)),
    createIndex: (kind, indexName, fields) => run(({ indexes }) => indexes.define(kind, indexName, fields)),

    query: async (query) => (await run((current) => runQuery(current, query))).rows,
    watchQuery: (id, query, listener) =>
      watchers.watchQuery(id, () => run((current) => runQuery(current, query)), listener),
    forgetQuery: watchers.forgetQuery,
    watchIds: watchers.watchIds,

    readPosition: (replicatorId) =>
      run(async ({ connection }) => {
        const [row] = await connection.run('SELECT position FROM positions WHERE replicator = ?', [
          replicatorId,
        ]);
        return row && JSON.parse(String(row[0]));
      }),
    readRevisions: (documentIds) => run(({ connection }) => readRevisions(connection, documentIds)),
    storePulled: (replicatorId, changes, position) =>
      write(async ({ connection, indexes }) => {
        await connection.run('REPLACE INTO positions (replicator, position) VALUES (?, ?)', [
          replicatorId,
          JSON.stringify(position),
        ]);
        return changeDocuments(connection, changes, indexes.wordLists());
      }, inReplaceableTransaction),
  };
}

async function startSession(connection: Connection): Promise<Session> {
  try {
    await createTables(connection);
    return { connection, indexes: await readIndexes(connection) };
  } catch (failure) {
    await connection.close();
    throw failure;
  }
}

async function readDocument({ connection }: Session, id: string): Promise<StoredDocument | undefined> {
  const [row] = await connection.run('SELECT body FROM documents WHERE id = ?', [id]);
  return row && JSON.parse(String(row[0]));
}

async function runQuery({ connection, indexes }: Session, query: Query): Promise<QueryResult> {
  const { sql, values, types, lookedUpFields, toRows } = compileQuery(query, (index) => {
    const found = indexes.findTextIndex(index);
    if (!found) throw new InvalidQueryError('The full-text index of a search does not exist.');
    return found;
  });
  await indexes.serveLookups(lookedUpFields);
  return { rows: toRows(await connection.run(sql, values)), types };
}
