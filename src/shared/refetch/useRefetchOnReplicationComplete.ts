import { tryFetch } from './tryFetch';
import { useReplicationStop } from './useReplicationStop';

/** Refetches each time that replication has ended, whether or not the screen is in front. */
export function useRefetchOnReplicationComplete(refetch: () => unknown, skip = false): void {
  useReplicationStop(() => {
    if (!skip) tryFetch(refetch);
  });
}
