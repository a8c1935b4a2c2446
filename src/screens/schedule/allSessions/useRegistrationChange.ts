import { useRef, useState } from 'react';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { onRegistrationChange } from '@/graphql/resolvers/schedule/registrationMonitor';
import { fetchLogged } from '@/shared/refetch/fetchLogged';

/** Calls back when there may be other sessions to see, as with a better ticket. */
export function useRegistrationChange(refetch: () => unknown): void {
  const latest = useRef(refetch);
  latest.current = refetch;
  const [monitors] = useState(() => [onRegistrationChange(async () => void fetchLogged(latest.current))]);
  useEventCacheMonitors(monitors);
}
