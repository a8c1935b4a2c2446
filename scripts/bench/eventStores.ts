import { join } from 'node:path';
import BetterSqlite from 'better-sqlite3';
import PouchDB from 'pouchdb';
import PouchFind from 'pouchdb-find';
import { generateEvent } from '../../sandbox/events/generateEvent';
import * as indexes from '../../src/database/indexes';
import { createDriver } from '../../src/platform/documents/driver.node';
import { createEngine } from '../../src/platform/documents/engine';
import { buildQuery, expression } from '../../src/platform/documents/query';
import type { PulledChange, StoredDocument } from '../../src/platform/documents/types';

PouchDB.plugin(PouchFind);

export type PulledDocument = Extract<PulledChange, { document: StoredDocument }>;

/** Somewhere to keep an event: the app's own database, and others to compare it with. */
export interface EventStore {
  /** Stores the documents batch by batch and creates the indexes. */
  fill(batches: PulledDocument[][]): Promise<void>;
  /** The first 300 sessions by their start. */
  readPage(): Promise<unknown[]>;
  close(): Promise<void>;
}

/** What replication brings of a generated event, in its batches. */
export function createPulledEvent(documents: number, sessions: number): PulledDocument[][] {
  const context = { now: new Date('2026-05-18T14:20:00Z'), origin: 'http://localhost' };
  const event = generateEvent(context, { documents, sessions });
  const changes = event.documents.map((document) => ({
    id: `${event.environment}::tarnel-data-service::${document.type}::${document.id}`,
    revision: '1-0',
    document: { ...document },
  }));
  const batches = Math.ceil(changes.length / BATCH_SIZE);
  return Array.from({ length: batches }, (_, batch) =>
    changes.slice(batch * BATCH_SIZE, (batch + 1) * BATCH_SIZE),
  );
}

const BATCH_SIZE = 500;
const PAGE_SIZE = 300;

const valueIndexes = [indexes.typeIndex, indexes.exhibitorStaffIndex];
const textIndexes = [
  indexes.sessionFtsIndex,
  indexes.appointmentFtsIndex,
  indexes.speakerListFtsIndex,
  indexes.exhibitorListFtsIndex,
];

export async function openDocuments(folder: string): Promise<EventStore> {
  const documents = createEngine(createDriver(folder));
  await documents.openDatabase('event', '');
  const page = buildQuery()
    .where(expression('type == "Session"'))
    .orderBy('startTime')
    .limit(PAGE_SIZE)
    .build();
  return {
    async fill(batches) {
      for (const [position, batch] of batches.entries()) {
        await documents.replicationStore('event').storePulled('replicator', batch, position);
      }
      for (const { name, fields } of valueIndexes) await documents.createIndex('event', name, fields);
      for (const { name, fields } of textIndexes) {
        await documents.createFullTextIndex('event', name, fields);
      }
    },
    readPage: () => documents.queryDatabase('event', page),
    close: () => documents.closeDatabase('event'),
  };
}

/** The same by hand, for these documents and this page only. */
export async function openBareSqlite(folder: string): Promise<EventStore> {
  const database = new BetterSqlite(join(folder, 'bare'));
  database.pragma('journal_mode = WAL');
  database.pragma('synchronous = FULL');
  const texts = [...new Set(textIndexes.flatMap(({ fields }) => fields))];
  const page = () =>
    database
      .prepare("SELECT body FROM documents WHERE type = 'Session' ORDER BY startTime LIMIT ?")
      .pluck()
      .all(PAGE_SIZE) as string[];
  return {
    async fill(batches) {
      database.exec(`
        CREATE TABLE documents (id TEXT PRIMARY KEY, type TEXT, entity TEXT, startTime TEXT, body TEXT);
        CREATE INDEX byStart ON documents (type, startTime);
        CREATE INDEX byEntity ON documents (type, entity);
        CREATE VIRTUAL TABLE words USING fts5 (${texts.join(', ')});`);
      const insert = database.prepare('INSERT INTO documents VALUES (?, ?, ?, ?, ?)');
      const insertWords = database.prepare(
        `INSERT INTO words (rowid, ${texts.join(', ')}) VALUES (?, ${texts.map(() => '?').join(', ')})`,
      );
      for (const batch of batches) {
        database.transaction(() => {
          for (const { id, document } of batch) {
            const { type, id: entity, startTime = null } = document;
            const { lastInsertRowid } = insert.run(id, type, entity, startTime, JSON.stringify(document));
            insertWords.run(lastInsertRowid, ...texts.map((field) => document[field] ?? null));
          }
        })();
      }
    },
    readPage: async () => page().map((body) => JSON.parse(body)),
    async close() {
      database.close();
    },
  };
}

export async function openPouch(folder: string): Promise<EventStore> {
  const database = new PouchDB(join(folder, 'pouch'));
  return {
    async fill(batches) {
      for (const batch of batches)
        await database.bulkDocs(batch.map(({ id, document }) => ({ ...document, _id: id })));
      await database.createIndex({ index: { fields: ['type', 'startTime'] } });
    },
    async readPage() {
      const selector = { type: 'Session', startTime: { $gt: null } };
      const { docs } = await database.find({ selector, sort: ['type', 'startTime'], limit: PAGE_SIZE });
      return docs;
    },
    close: () => database.close(),
  };
}
