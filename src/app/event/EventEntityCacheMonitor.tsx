import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { entityCacheMonitors } from '@/graphql/resolvers';

/** Updates the event's screens when its entities change, such as sessions or speakers. */
export function EventEntityCacheMonitor() {
  useEventCacheMonitors(entityCacheMonitors);
  return null;
}
