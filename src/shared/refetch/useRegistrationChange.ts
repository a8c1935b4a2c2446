import { useMemo, useRef } from 'react';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { onRegistrationChange } from '@/graphql/resolvers/schedule/registrationMonitor';

/** Calls `onChange` when a changed registration, such as a better ticket, lets the attendee see other sessions. */
export function useRegistrationChange(onChange: () => void, skip: boolean): void {
  const latest = useRef(onChange);
  latest.current = onChange;
  const monitors = useMemo(() => (skip ? [] : [onRegistrationChange(async () => latest.current())]), [skip]);
  useEventCacheMonitors(monitors);
}
