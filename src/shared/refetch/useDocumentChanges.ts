import { useMemo, useRef } from 'react';
import type { CacheMonitor } from '@/graphql/answering/resolverContext';
import { cacheMonitorWithCBChangeListener } from '@/graphql/cache/cacheMonitors';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';

/** Calls back whenever documents of a type change, while the caller is shown. */
export function useDocumentChanges(documentType: string | undefined, onChange: () => void): void {
  const latest = useRef(onChange);
  latest.current = onChange;
  const monitors = useMemo((): CacheMonitor[] => {
    if (!documentType) return [];
    const report = async () => latest.current();
    return [
      (client, context) =>
        cacheMonitorWithCBChangeListener(client, context, documentType, report, (id) => id),
    ];
  }, [documentType]);
  useEventCacheMonitors(monitors);
}
