import { useEffect, useEffectEvent } from 'react';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';

/** Subscriptions outlive a dropped socket without a word, but what was sent meanwhile is lost: catch up here. */
export function useOnSocketReconnect(catchUp: () => void): void {
  const onReconnected = useEffectEvent(catchUp);
  useEffect(
    () => broadcaster.subscribe(broadcastEvents.SUBSCRIPTIONS_RECONNECTED, () => onReconnected()),
    [],
  );
}
