import type { ApolloCache } from '@apollo/client';

// A query reads its documents one after the other, and Apollo Client caches the result only at the end. If a document
// changes in between, a cache monitor may not find an entry to update yet, or the query's older result overwrites the
// monitor's update. So cache monitors repeat their update after the results of all running queries are cached.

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
 * Registers a running query. `result` must be the promise that Apollo Client itself awaits. Code that awaits the same
 * promise later continues after the client has written the result to the cache.
 */
export function trackPendingResult(cache: ApolloCache, result: Promise<unknown>): void {
  const { results } = getPendingWork(cache);
  const untrack = () => results.delete(result);
  results.add(result);
  result.then(untrack, untrack);
}

/**
 * Runs the update at once, since running queries may wait long for a service, and again when their results are cached.
 */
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
