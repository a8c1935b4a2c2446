import { getCacheMonitor } from '@/graphql/cacheMonitors';
import { attendeeResolverDefinition } from '@/graphql/resolvers/attendee';
import { sessionCacheMonitors } from '@/graphql/resolvers/session';
import { themeResolverDefinition } from '@/graphql/resolvers/theme';
import { useEventCacheMonitors } from '@/graphql/useEventCacheMonitors';

const monitors = [
  ...sessionCacheMonitors,
  getCacheMonitor(attendeeResolverDefinition),
  getCacheMonitor(themeResolverDefinition),
];

/** Lets the event's screens show every change of its entities. */
export function EventEntityCacheMonitor() {
  useEventCacheMonitors(monitors);
  return null;
}
