import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { useEventContext } from '@/database/eventContext';
import type { CacheMonitor } from '../answering/resolverContext';
import { startCacheMonitors } from './cacheMonitors';

/** Runs while the component is mounted. A new list restarts all monitors: keep it outside the component. */
export function useEventCacheMonitors(monitors: CacheMonitor[]): void {
  const client = useApolloClient();
  const context = useEventContext();

  useEffect(() => {
    const stop = startCacheMonitors(monitors, client, context);
    return () => {
      stop();
    };
  }, [monitors, client, context]);
}
