import type { ApolloCache } from '@apollo/client';

// A query reads its documents one after the other, and Apollo Client caches the result at the end. If a document
// changes in between, the cache monitor finds no entry to update yet, or the older result overwrites its update. So
// cache monitors repeat their update once the queries that were running are cached.

interface PendingWork {
  results: Set<Promise<unknown>>;
  updates: number;
}

const pendingWorkByCache = new WeakMap<ApolloCache, PendingWork>();

function getPendingWork(cache: ApolloCache): PendingWork {
  const work = pendingWorkByCache.get(cache) ?? { results: new Set(), updates: 0 };
  pendingWorkByCache.set(cache, work);
  return work;
}

/**
 * Registers a running query. `result` has to be the promise that Apollo Client itself awaits: whoever awaits it later
 * continues after the client's write to the cache.
 */
export function trackPendingResult(cache: ApolloCache, result: Promise<unknown>): void {
  const { results } = getPendingWork(cache);
  const untrack = () => results.delete(result);
  results.add(result);
  result.then(untrack, untrack);
}

/** Runs the update at once, since a query may wait long for a service, and again when running queries are cached. */
export async function updateNowAndAfterPendingResults(
  cache: ApolloCache,
  update: () => Promise<void>,
): Promise<void> {
  const work = getPendingWork(cache);
  const olderResults = [...work.results];
  work.updates++;
  try {
    await update();
    if (olderResults.length === 0) return;
    await Promise.allSettled(olderResults);
    await update();
  } finally {
    work.updates--;
  }
}

/** Whether cached entries may be older than their documents, so that resolvers have to load the documents. */
export const hasPendingUpdates = (cache: ApolloCache): boolean => getPendingWork(cache).updates > 0;
