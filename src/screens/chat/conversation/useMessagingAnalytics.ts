import { useEffect } from 'react';
import type { Channel } from 'stream-chat';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { getMessagingFacts } from './messagingFacts';

/** Reports the attendee's actions in the channel to analytics. */
export function useMessagingAnalytics(channel: Channel, attendeeId: string | undefined): void {
  const { eventId } = useEventContext();
  useEffect(() => {
    if (!attendeeId) return;
    return channel.on((event) => {
      for (const fact of getMessagingFacts(event, channel, attendeeId)) track(fact, eventId);
    }).unsubscribe;
  }, [channel, attendeeId, eventId]);
}
