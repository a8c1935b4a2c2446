import { useEffect, useEffectEvent } from 'react';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';

/**
 * Calls `catchUp` once the WebSocket has reconnected. Subscriptions then continue without an error, but have missed
 * what was sent meanwhile.
 */
export function useOnSocketReconnect(catchUp: () => void): void {
  const onReconnected = useEffectEvent(catchUp);
  useEffect(
    () => broadcaster.subscribe(broadcastEvents.SUBSCRIPTIONS_RECONNECTED, () => onReconnected()),
    [],
  );
}
