import { useMemo, useRef } from 'react';
import type { CacheMonitor } from '@/graphql/answering/resolverContext';
import { cacheMonitorWithCBChangeListener } from '@/graphql/cache/cacheMonitors';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';

/** Calls back whenever one of the attendee's appointments changes, while the caller is shown. */
export function useAppointmentCacheMonitors(onChange: () => void): void {
  const latest = useRef(onChange);
  latest.current = onChange;
  const monitors = useMemo((): CacheMonitor[] => {
    const report = async () => latest.current();
    return [
      (client, context) =>
        cacheMonitorWithCBChangeListener(client, context, 'AttendeeAppointment', report, (id) => id),
    ];
  }, []);
  useEventCacheMonitors(monitors);
}
