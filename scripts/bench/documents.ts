/*
 * Measures the app's document database on generated events: storing and indexing, reading a sorted
 * page, reporting a change to a live query, and memory use during a long download. The first two
 * compare it with bare SQLite and PouchDB through the common `EventStore` interface, while the
 * others use the engine directly and have fixed targets. Every database lives in a temporary
 * folder from `inFolder`, which is deleted when the work ends, so a database has to be closed
 * before its callback returns.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { sessionFtsIndex } from '../../src/database/indexes';
import { createDriver } from '../../src/platform/documentDatabase/driver.node';
import { createEngine } from '../../src/platform/documentDatabase/engine';
import { buildQuery, expression } from '../../src/platform/documentDatabase/query';
import { createPulledEvent, type EventStore, openBareSqlite, openDocuments, openPouch } from './eventStores';
import {
  compareDurations,
  formatMilliseconds,
  type Measurement,
  measureAlternately,
  median,
  timeOnce,
} from './measurement';

export const documentMeasurements = [storeAndIndex, readSessionPage, reportChange, streamDocuments];

async function storeAndIndex(): Promise<Measurement[]> {
  const batches = createPulledEvent(5000, 2000);
  // Returns a function that makes a new folder and an empty store for each run, since filling a
  // store twice would measure something else. Only `fill` is timed, not opening or closing.
  const fill = (open: (folder: string) => Promise<EventStore>) => () =>
    inFolder(async (folder) => {
      const store = await open(folder);
      const time = await timeOnce(() => store.fill(batches));
      await store.close();
      return time;
    });
  const ways = { pouch: fill(openPouch), bare: fill(openBareSqlite), own: fill(openDocuments) };
  const { own, bare, pouch } = await measureAlternately(ways, 7);
  const what = 'store and index 5,000 documents';
  // PouchDB has less to do, since it builds no full-text index.
  return [compareDurations(what, own, 'bare SQLite', bare, 2), compareDurations(what, own, 'PouchDB', pouch)];
}

async function readSessionPage(): Promise<Measurement[]> {
  const batches = createPulledEvent(5000, 2000);
  return inFolder(async (folder) => {
    const stores = {
      own: await openDocuments(folder),
      bare: await openBareSqlite(folder),
      pouch: await openPouch(folder),
    };
    // All stores are filled before the first read, so that no read is timed while another store is
    // still being written.
    for (const store of Object.values(stores)) await store.fill(batches);
    // Passes `readPage` without its object, so a store's implementation must not use `this`.
    const read = (store: EventStore) => () => timeOnce(store.readPage);
    const { own, bare } = await measureAlternately({ own: read(stores.own), bare: read(stores.bare) }, 50);
    // PouchDB is read 10 times in a run of its own, while the 50 reads of the app's database serve
    // both comparisons.
    const { pouch } = await measureAlternately({ pouch: read(stores.pouch) }, 10);
    for (const store of Object.values(stores)) await store.close();
    const what = 'read a page of 300 sessions';
    return [
      compareDurations(what, own, 'bare SQLite', bare, 3),
      compareDurations(what, own, 'PouchDB', pouch),
    ];
  });
}

async function reportChange(): Promise<Measurement[]> {
  const batches = createPulledEvent(5000, 2000);
  return inFolder(async (folder) => {
    const documents = createEngine(createDriver(folder));
    await documents.openDatabase('event', '');
    await documents.replicationStore('event').storePulled('replicator', batches.flat(), 1);
    // The live query is registered once and calls whatever is stored here. Reports that arrive
    // before the first round find nothing to call and are dropped.
    let onReport: (() => void) | undefined;
    const settings = buildQuery().where(expression('type == "EventAppConfig"')).build();
    await documents.queryDatabase('event', settings, () => onReport?.(), 'settings');

    const times: number[] = [];
    for (let change = 0; change < 50; change += 1) {
      // Created before the document is saved, so that even an immediate report finds its callback.
      // The time runs from the save to that report.
      const reported = new Promise<void>((resolve) => {
        onReport = resolve;
      });
      times.push(
        await timeOnce(async () => {
          documents.saveDocument('event', 'settings', { type: 'EventAppConfig', change });
          await reported;
        }),
      );
    }
    await documents.closeDatabase('event');
    // The slowest of the 50 changes has to meet the target, so one slow report is enough to miss
    // it even if the median is low.
    const slowest = Math.max(...times);
    return [
      {
        what: 'a changed document reported by a live query',
        measured: `${formatMilliseconds(median(times))}, at most ${formatMilliseconds(slowest)}`,
        target: 'below 50 ms',
        isMet: slowest < 50,
      },
    ];
  });
}

/** Checks that memory use doesn't grow with the number of documents that have already arrived. */
async function streamDocuments(): Promise<Measurement[]> {
  const batches = createPulledEvent(5000, 2000);
  return inFolder(async (folder) => {
    const documents = createEngine(createDriver(folder));
    await documents.openDatabase('event', '');
    const { name, fields } = sessionFtsIndex;
    // The index exists before the first batch arrives, unlike in `openDocuments`, which creates
    // its indexes after storing.
    await documents.createFullTextIndex('event', name, fields);
    const sizes: number[] = [];
    for (let event = 0; event < 10; event += 1) {
      for (const [position, batch] of batches.entries()) {
        // The prefix makes the ids of each pass unique, such as `0 …` and `1 …`. Without it, the
        // later passes would bring the same 5,000 documents again instead of adding up to 50,000.
        const changes = batch.map((change) => ({ ...change, id: `${event} ${change.id}` }));
        await documents.replicationStore('event').storePulled('replicator', changes, position);
      }
      sizes.push(process.memoryUsage().rss / 1e6);
    }
    await documents.closeDatabase('event');
    // Skips the size after the first pass and takes the second, at 10,000 documents, as the
    // baseline.
    const [, early = 0] = sizes;
    // With 200 MB at the baseline and later sizes between 195 and 215 MB, the growth is 15 MB. It
    // is negative if all later sizes are below the baseline, which also meets the target.
    const growth = Math.max(...sizes.slice(2)) - early;
    return [
      {
        what: 'memory while 50,000 documents stream in',
        measured: `${early.toFixed(0)} MB after 10,000, at most ${growth.toFixed(0)} MB more later`,
        target: 'at most 30 MB more',
        isMet: growth <= 30,
      },
    ];
  });
}

async function inFolder<Result>(work: (folder: string) => Promise<Result>): Promise<Result> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  try {
    // Without `await`, the folder would be deleted as soon as the work had begun.
    return await work(folder);
  } finally {
    rmSync(folder, { recursive: true });
  }
}
