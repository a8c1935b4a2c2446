import type { ChangedDocuments } from './tables';
import type { DocumentChangeFilter, QueryRow } from './types';

export type ResultListener = (report: { resultSet: QueryRow[] }) => void;
type ChangeListener = (report: { changedIds: string[] }) => void;

export interface QueryResult {
  rows: QueryRow[];
  /**
   * Types of documents whose changes can affect the result, as `toSortKey` returns them. Undefined if any document can.
   */
  types: Set<string> | undefined;
}

/** Live queries, and listeners for changed documents. Each is notified once per transaction, after the commit. */
export interface LiveQueries {
  /** Calls the listener with the result of a query, and again whenever the result has changed. */
  watchQuery(id: string, read: () => Promise<QueryResult>, listener: ResultListener): Promise<QueryRow[]>;
  unwatchQuery(id: string): void;
  watchIds(filter: DocumentChangeFilter, listener: ChangeListener): () => void;
  report(changes: ChangedDocuments): void;
  clear(): void;
}

interface LiveQuery {
  types?: Set<string>;
  refresh(): Promise<QueryRow[]>;
}

export function createLiveQueries(): LiveQueries {
  const liveQueries = new Map<string, LiveQuery>();
  const idListeners = new Set<(ids: string[]) => Promise<void>>();

  return {
    watchQuery(id, read, listener) {
      let lastReport: string | undefined;
      const live: LiveQuery = {
        async refresh() {
          const { rows, types } = await read();
          const report = JSON.stringify(rows);
          if (liveQueries.get(id) === live && report !== lastReport) listener({ resultSet: rows });
          live.types = types;
          lastReport = report;
          return rows;
        },
      };
      liveQueries.set(id, live);
      return live.refresh().catch((failure) => {
        if (liveQueries.get(id) === live) liveQueries.delete(id);
        throw failure;
      });
    },

    unwatchQuery(id) {
      liveQueries.delete(id);
    },

    watchIds({ regex }, listener) {
      const pattern = new RegExp(`^(?:${regex})$`, 's');
      const notify = async (ids: string[]) => {
        const changedIds = ids.filter((id) => pattern.test(id));
        if (changedIds.length) listener({ changedIds });
      };
      idListeners.add(notify);
      return () => idListeners.delete(notify);
    },

    // All listeners run in async functions that aren't awaited. So if one of them throws, the others are still called.
    report({ ids, types }) {
      if (!ids.length) return;
      for (const notify of idListeners) notify(ids);
      for (const [id, live] of liveQueries) {
        if (live.types && ![...types].some((type) => type !== null && live.types?.has(type))) continue;
        live.refresh().catch((failure) => {
          // The error is irrelevant if the query has been unsubscribed meanwhile, as when the database closes.
          if (liveQueries.get(id) === live) throw failure;
        });
      }
    },

    clear() {
      liveQueries.clear();
      idListeners.clear();
    },
  };
}
