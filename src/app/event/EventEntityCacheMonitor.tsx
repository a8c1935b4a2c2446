import { entityCacheMonitors } from '@/graphql/resolvers';
import { useEventCacheMonitors } from '@/graphql/useEventCacheMonitors';

/** Lets the event's screens show every change of its entities. */
export function EventEntityCacheMonitor() {
  useEventCacheMonitors(entityCacheMonitors);
  return null;
}
