import * as documents from '@/platform/documentDatabase';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { getPasswordForDatabase } from '@/platform/storage/databasePasswords';
import { Logger } from '@/services/logging/logger';
import { queryBuilder, quoted } from './queryBuilder';

export { closeEventDatabase, getEventDatabase, openEventDatabase } from './eventDatabase';

const logger = new Logger('Databases');
documents.onHandledError((message, failure) => logger.warn(message, failure));

/** The database for everything outside of events: the app's own documents, and some for each environment. */
export class SystemDatabase {
  readonly name = 'zizaziVizeri';

  getDocPrefix(environment: string): string {
    return `${environment}::tarnel-app`;
  }

  getDocId(type: string, id: string, environment: string): string {
    return `${this.getDocPrefix(environment)}::${type}::${id}`;
  }

  getAppDocId(type: string, id: string): string {
    return `tarnel-app::${type}::${id}`;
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

  /** Runs a query. With a callback and an id, the query stays live, and reports new results. */
  async query<Row = StoredDocument>(
    query: documents.Query,
    callback?: (report: { resultSet: Row[] }) => void,
    queryId?: string,
  ): Promise<Row[]> {
    return documents.queryDatabase<Row>(this.name, query, callback, queryId);
  }

  /** Returns all documents of a type: the app's, and those of every environment. */
  async getDocuments<Document = StoredDocument>(type: string): Promise<Document[]> {
    const ofType = queryBuilder.expression(`type == ${quoted(type)}`);
    return this.query<Document>(queryBuilder.buildQuery().select('*').where(ofType).build());
  }

  async getEnvironmentDocument<Document = StoredDocument>(
    type: string,
    id: string,
    environment: string,
  ): Promise<Document | undefined> {
    return this.read<Document>(this.getDocId(type, id, environment));
  }

  async getAppDocument<Document = StoredDocument>(type: string, id: string): Promise<Document | undefined> {
    return this.read<Document>(this.getAppDocId(type, id));
  }

  async saveDocument(documentId: string, document: StoredDocument): Promise<void> {
    await documents.saveDocument(this.name, documentId, document);
  }

  async deleteEnvironmentDocument(type: string, id: string, environment: string): Promise<void> {
    await documents.deleteDocument(this.name, this.getDocId(type, id, environment));
  }

  async deleteAppDocument(type: string, id: string): Promise<void> {
    await documents.deleteDocument(this.name, this.getAppDocId(type, id));
  }

  async saveOrUpdateEventTaggedDocument<Data extends object>(
    eventId: string,
    id: string,
    type: string,
    data: Data,
    merge: boolean,
    environment: string,
  ): Promise<StoredDocument & Data> {
    const documentId = this.getDocId(type, id, environment);
    const tags = { type, event: eventId, environment };
    if (merge) return this.merge(documentId, tags, data);
    const document = { ...tags, ...data };
    await this.saveDocument(documentId, document);
    return document;
  }

  async saveEventTaggedDocument<Data extends object>(
    eventId: string,
    id: string,
    type: string,
    data: Data,
    environment: string,
  ): Promise<StoredDocument & Data> {
    return this.saveOrUpdateEventTaggedDocument(eventId, id, type, data, false, environment);
  }

  async updateEventTaggedDocument<Data extends object>(
    eventId: string,
    id: string,
    type: string,
    data: Data,
    environment: string,
  ): Promise<StoredDocument & Data> {
    return this.saveOrUpdateEventTaggedDocument(eventId, id, type, data, true, environment);
  }

  async saveSystemDocument<Data extends object>(
    type: string,
    data: Data,
    existing: StoredDocument | undefined,
    documentId: string,
  ): Promise<StoredDocument & Data> {
    const document = { type, ...existing, ...data };
    await this.saveDocument(documentId, document);
    return document;
  }

  async saveEnvironmentDocument<Data extends object>(
    type: string,
    id: string,
    data: Data,
    merge = false,
    environment: string,
  ): Promise<StoredDocument & Data> {
    const documentId = this.getDocId(type, id, environment);
    return merge
      ? this.merge(documentId, { type }, data)
      : this.saveSystemDocument(type, data, undefined, documentId);
  }

  async saveAppDocument<Data extends object>(
    type: string,
    id: string,
    data: Data,
    merge = false,
  ): Promise<StoredDocument & Data> {
    const documentId = this.getAppDocId(type, id);
    return merge
      ? this.merge(documentId, { type }, data)
      : this.saveSystemDocument(type, data, undefined, documentId);
  }

  /** Updates a document. Stored top-level fields that `data` doesn't contain are kept. */
  private async merge<Data extends object>(
    documentId: string,
    tags: StoredDocument,
    data: Data,
  ): Promise<StoredDocument & Data> {
    return documents.updateDocument(this.name, documentId, (stored) => ({ ...tags, ...stored, ...data }));
  }

  private async read<Document>(documentId: string): Promise<Document | undefined> {
    return (await documents.getDocument(this.name, documentId)) as Document | undefined;
  }
}

export const systemDatabase = new SystemDatabase();
