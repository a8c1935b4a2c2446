import { join } from 'node:path';
import BetterSqlite from 'better-sqlite3';
import PouchDB from 'pouchdb';
import { generateEvent } from '../../sandbox/events/generateEvent';
import * as indexes from '../../src/database/indexes';
import { createDriver } from '../../src/platform/documentDatabase/driver.node';
import { createEngine } from '../../src/platform/documentDatabase/engine';
import { buildQuery, expression } from '../../src/platform/documentDatabase/query';
import { DURABLE_SETTINGS } from '../../src/platform/documentDatabase/sqlite';
import type { PulledChange, StoredDocument } from '../../src/platform/documentDatabase/types';

export type PulledDocument = Extract<PulledChange, { document: StoredDocument }>;

/** A database that stores an event: the app's own, or one to compare it with. */
export interface EventStore {
  /** Stores the documents in batches, and creates the indexes, including the one that `readPage` uses. */
  fill(batches: PulledDocument[][]): Promise<void>;
  /** Returns the first 300 sessions, sorted by their start. */
  readPage(): Promise<unknown[]>;
  close(): Promise<void>;
}

/** Returns the documents of a generated event, in the batches in which replication receives them. */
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
      // The first query that sorts by a field creates the index for it.
      await documents.queryDatabase('event', page);
    },
    readPage: () => documents.queryDatabase('event', page),
    close: () => documents.closeDatabase('event'),
  };
}

/**
 * SQLite without the app's database layer, and optimised for these documents: it creates the indexes last, and stores
 * no text twice.
 */
export async function openBareSqlite(folder: string): Promise<EventStore> {
  const database = new BetterSqlite(join(folder, 'bare'));
  // The settings with which the app's database stores a download.
  for (const setting of [...DURABLE_SETTINGS, 'synchronous = NORMAL']) database.pragma(setting);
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
        CREATE VIRTUAL TABLE words USING fts5 (${texts.join(', ')}, content = '', contentless_delete = 1);`);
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
      database.exec(`
        CREATE INDEX byStart ON documents (type, startTime);
        CREATE INDEX byEntity ON documents (type, entity);`);
    },
    readPage: async () => page().map((body) => JSON.parse(body)),
    async close() {
      database.close();
    },
  };
}

/** PouchDB at its fastest: it accepts revisions as they are, sorts the page by document ids, and has no search. */
export async function openPouch(folder: string): Promise<EventStore> {
  const database = new PouchDB(join(folder, 'pouch'));
  return {
    async fill(batches) {
      for (const batch of batches) {
        const documents = batch.map(({ id, revision, document }) => ({
          ...document,
          _id: `${document.type} ${document.startTime} ${id}`,
          _rev: revision,
        }));
        await database.bulkDocs(documents, { new_edits: false });
      }
    },
    async readPage() {
      const sessions = { startkey: 'Session ', endkey: 'Session!' };
      const { rows } = await database.allDocs({ ...sessions, include_docs: true, limit: PAGE_SIZE });
      return rows.map(({ doc }) => doc);
    },
    close: () => database.close(),
  };
}
