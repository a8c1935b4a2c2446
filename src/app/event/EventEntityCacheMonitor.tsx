import { getCacheMonitor } from '@/graphql/cacheMonitors';
import { themeResolverDefinition } from '@/graphql/resolvers/event/theme';
import { attendeeResolverDefinition } from '@/graphql/resolvers/people/attendee';
import { sessionCacheMonitors } from '@/graphql/resolvers/sessions/session';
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
