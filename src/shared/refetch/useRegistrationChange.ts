import { useMemo, useRef } from 'react';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { onRegistrationChange } from '@/graphql/resolvers/schedule/registrationMonitor';

/** Calls back when the attendee may see other sessions, for example with a better ticket. */
export function useRegistrationChange(onChange: () => void, skip: boolean): void {
  const latest = useRef(onChange);
  latest.current = onChange;
  const monitors = useMemo(() => (skip ? [] : [onRegistrationChange(async () => latest.current())]), [skip]);
  useEventCacheMonitors(monitors);
}
