import { useEffect, useEffectEvent } from 'react';
import type { Channel, Event } from 'stream-chat';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { type FactSubject, getJoinFact, getMessageFact } from './discussionFacts';

/** Reports that the attendee has entered the channel, and what they do there. `onChatAction` hears everybody. */
export function useChatAnalytics(
  channel: Channel | undefined,
  subject: FactSubject,
  onChatAction: (event: Event) => void,
): void {
  const { eventId } = useEventContext();
  const reportJoin = useEffectEvent(() => track(getJoinFact(subject), eventId));
  const report = useEffectEvent((event: Event) => {
    track(getMessageFact(event, subject), eventId);
    onChatAction(event);
  });
  useEffect(() => {
    if (!channel) return;
    reportJoin();
    return channel.on((event) => report(event)).unsubscribe;
  }, [channel]);
}
