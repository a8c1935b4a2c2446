import { tryFetch } from './tryFetch';
import { useReplicationStop } from './useReplicationStop';

/** Refetches after each replication, whether or not the screen is focused. */
export function useRefetchOnReplicationComplete(refetch: () => unknown, skip = false): void {
  useReplicationStop(() => {
    if (!skip) tryFetch(refetch);
  });
}
