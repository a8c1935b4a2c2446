import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { entityCacheMonitors } from '@/graphql/resolvers';

/** Lets the event's screens show every change of its entities. */
export function EventEntityCacheMonitor() {
  useEventCacheMonitors(entityCacheMonitors);
  return null;
}
