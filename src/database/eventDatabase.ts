import * as documents from '@/platform/documentDatabase';
import type {
  DocumentChangeFilter,
  ReplicationOptions,
  StoredDocument,
} from '@/platform/documentDatabase/types';
import { getPasswordForDatabase } from '@/platform/storage/databasePasswords';
import { Logger } from '@/services/logging/logger';
import { queryBuilder, quoted } from './queryBuilder';

const NAME_PREFIX = 'tarnelEventDB';

const logger = new Logger('EventDatabase');

/**
 * Gives access to the database of one event. An instance contains nothing but names, so two instances for the same
 * event are interchangeable.
 */
export class EventDatabase {
  readonly name: string;

  constructor(
    readonly environment: string,
    readonly eventId: string,
  ) {
    this.name = `${NAME_PREFIX}-${environment}-${eventId}`;
  }

  getDocPrefix(): string {
    return `${this.environment}::tarnel-data-service`;
  }

  getDocId(type: string, id: string): string {
    return `${this.getDocPrefix()}::${type}::${id}`;
  }

  /** Splits a document id into type and id. A type may contain "::" itself, so the id follows the last "::". */
  getTypeAndIdFromDocId(documentId: string): { type: string; id: string } | null {
    const prefix = `${this.getDocPrefix()}::`;
    const rest = documentId.startsWith(prefix) ? documentId.slice(prefix.length) : '';
    const border = rest.lastIndexOf('::');
    return border < 0 ? null : { type: rest.slice(0, border), id: rest.slice(border + 2) };
  }

  async open(): Promise<void> {
    await documents.openDatabase(this.name, await getPasswordForDatabase(this.name));
  }

  /** Throws `UnreadableDatabaseError` if the database was found to be damaged since it was opened. */
  async check(): Promise<void> {
    await documents.checkDatabase(this.name);
  }

  async close(): Promise<void> {
    await documents.closeDatabase(this.name);
  }

  async deleteDatabase(): Promise<void> {
    await documents.deleteDatabase(this.name);
  }

  async getDocuments<Document = StoredDocument>(type: string): Promise<Document[]> {
    const ofType = queryBuilder.expression(`type == ${quoted(type)}`);
    return this.query<Document>(queryBuilder.buildQuery().select('*').where(ofType).build());
  }

  async getDocument<Document = StoredDocument>(
    type: string,
    id: string = this.eventId,
  ): Promise<Document | undefined> {
    return (await documents.getDocument(this.name, this.getDocId(type, id))) as Document | undefined;
  }

  /** Saves a document. With `update`, stored top-level fields that `data` doesn't contain are kept. */
  async saveOrUpdateDocument<Data extends object>(
    type: string,
    id: string,
    data: Data,
    update: boolean,
  ): Promise<StoredDocument & Data> {
    const documentId = this.getDocId(type, id);
    const tags = { type, event: this.eventId, environment: this.environment };
    if (update) {
      return documents.updateDocument(this.name, documentId, (stored) => ({ ...tags, ...stored, ...data }));
    }
    const document = { ...tags, ...data };
    await documents.saveDocument(this.name, documentId, document);
    return document;
  }

  async saveDocument<Data extends object>(
    type: string,
    id: string,
    data: Data,
  ): Promise<StoredDocument & Data> {
    return this.saveOrUpdateDocument(type, id, data, false);
  }

  async updateDocument<Data extends object>(
    type: string,
    id: string,
    data: Data,
  ): Promise<StoredDocument & Data> {
    return this.saveOrUpdateDocument(type, id, data, true);
  }

  async deleteDocument(type: string, id: string = this.eventId): Promise<void> {
    await documents.deleteDocument(this.name, this.getDocId(type, id));
  }

  /** Runs a query. With a callback and an id, it stays live and reports new results until `unsubscribeQuery`. */
  async query<Row = StoredDocument>(
    query: documents.Query,
    callback?: (report: { resultSet: Row[] }) => void,
    queryId?: string,
  ): Promise<Row[]> {
    return documents.queryDatabase<Row>(this.name, query, callback, queryId);
  }

  async unsubscribeQuery(queryId: string): Promise<void> {
    await documents.unsubscribeQuery(this.name, queryId);
  }

  async replicate(
    url: string,
    replicatorId: string,
    options: Omit<ReplicationOptions, 'onUnreadable'>,
    resetCheckpoint: boolean,
  ) {
    const onUnreadable = (documentId: string) =>
      logger.error(`The sync gateway can't read "${documentId}", which is left out`);
    return documents.replicate(this.name, url, replicatorId, { ...options, onUnreadable }, resetCheckpoint);
  }

  async stopReplication(): Promise<void> {
    try {
      await documents.stopReplication(this.name);
    } catch (failure) {
      if (failure instanceof Error) throw failure;
      logger.error(`Replication Error on stopping. Replication Data: ${describeReplication(failure)}`);
    }
  }

  /** Calls back when documents change. Resolves to the function that unsubscribes. */
  async subscribeToDocumentChanges(
    filter: DocumentChangeFilter,
    callback: (report: { changedIds: string[] }) => void,
  ) {
    return documents.subscribeToDocumentChanges(this.name, filter, callback);
  }

  async createIndex(indexName: string, fields: string[]): Promise<void> {
    await documents.createIndex(this.name, indexName, fields);
  }

  async createFTSIndex(indexName: string, fields: string[]): Promise<void> {
    await documents.createFullTextIndex(this.name, indexName, fields);
  }
}

/** Omits session fields: log entries leave the phone, and a sync session opens the attendee's private channels. */
const describeReplication = (replication: unknown): string =>
  JSON.stringify(replication, (key, value) => (/session/i.test(key) ? undefined : value));

export interface EventContextValue {
  environment: string;
  eventId: string;
  eventDatabase: EventDatabase;
}

const openDatabases = new Map<string, EventDatabase>();

/** Opens the database for the event's screens. Throws if it was found to be damaged, even while already open. */
export async function openEventDatabase(environment: string, eventId: string): Promise<EventDatabase> {
  const key = keyFor('openEventDatabase', environment, eventId);
  await openDatabases.get(key)?.check();
  return findOrOpen(key, environment, eventId);
}

export async function getEventDatabase(environment: string, eventId: string): Promise<EventDatabase> {
  return findOrOpen(keyFor('getEventDatabase', environment, eventId), environment, eventId);
}

export async function closeEventDatabase(environment: string, eventId: string): Promise<void> {
  const key = keyFor('closeEventDatabase', environment, eventId);
  const database = openDatabases.get(key);
  if (!database) {
    logger.warn(`Attempting to close event database that is not opened for ${key}`);
    return;
  }
  await database.close();
  openDatabases.delete(key);
}

export const isEventDatabaseOpen = (environment: string, eventId: string): boolean =>
  openDatabases.has(`${environment}-${eventId}`);

/** Returns the event's context for code that runs outside of the event's screens. */
export async function getEventContext(environment: string, eventId: string): Promise<EventContextValue> {
  return { environment, eventId, eventDatabase: await getEventDatabase(environment, eventId) };
}

export function getInfoFromDatabaseName(name: string): { environment: string; eventId: string } | null {
  const groups = name.split('-');
  if (!name.startsWith(NAME_PREFIX) || groups.length <= 2) return null;
  // An event id is a UUID, which has five groups.
  return { environment: groups.slice(1, -5).join('-'), eventId: groups.slice(-5).join('-') };
}

async function findOrOpen(key: string, environment: string, eventId: string): Promise<EventDatabase> {
  const open = openDatabases.get(key);
  if (open) return open;
  const database = new EventDatabase(environment, eventId);
  await database.open();
  openDatabases.set(key, database);
  return database;
}

function keyFor(operation: string, environment: string, eventId: string): string {
  if (!environment) throw new Error(`Environment is required when calling ${operation}.`);
  if (!eventId) throw new Error(`Event id is required when calling ${operation}.`);
  return `${environment}-${eventId}`;
}
