import type { ChangedDocuments } from './tables';
import type { DocumentChangeFilter, QueryRow } from './types';

export type ResultListener = (report: { resultSet: QueryRow[] }) => void;
type ChangeListener = (report: { changedIds: string[] }) => void;

export interface QueryResult {
  rows: QueryRow[];
  /** Keys of the document types whose changes can change the result. Without them, any change can. */
  types: Set<string> | undefined;
}

/** Those who are told of changes. Each hears of a transaction once, after its commit. */
export interface LiveQueries {
  /** Reports the result at once, then whenever it has changed. */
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

    // Nobody waits for these: a listener that fails fails alone, and the others are told all the same.
    report({ ids, types }) {
      if (!ids.length) return;
      for (const notify of idListeners) notify(ids);
      for (const [id, live] of liveQueries) {
        if (live.types && ![...types].some((type) => type !== null && live.types?.has(type))) continue;
        live.refresh().catch((failure) => {
          // Given up in the meantime, as when the database closes, it has nothing left to report.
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
