import { useMemo, useRef } from 'react';
import { cacheMonitorWithCBChangeListener } from '@/graphql/cache/cacheMonitors';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import type { CacheMonitor } from '@/graphql/resolverFramework/resolverContext';

/** Returns whether a changed document concerns the caller. It is called before the cache is updated. */
export type ChangeCheck = (id: string) => Promise<boolean>;

/**
 * Calls `onChange` whenever documents of a type, or of several ("Hotel|Flight"), change, while the calling component is
 * mounted.
 */
export function useDocumentChanges(
  documentType: string | undefined,
  onChange: () => void,
  isConcerned: ChangeCheck = async () => true,
): void {
  const latest = useRef({ onChange, isConcerned });
  latest.current = { onChange, isConcerned };
  const monitors = useMemo((): CacheMonitor[] => {
    if (!documentType) return [];
    const report = async () => latest.current.onChange();
    const mapId = async (id: string) => ((await latest.current.isConcerned(id)) ? id : undefined);
    return [
      (client, context) =>
        cacheMonitorWithCBChangeListener(client, context, `(${documentType})`, report, mapId),
    ];
  }, [documentType]);
  useEventCacheMonitors(monitors);
}
