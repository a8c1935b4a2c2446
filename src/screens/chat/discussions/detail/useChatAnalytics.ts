import { useEffect, useEffectEvent } from 'react';
import type { Channel, Event } from 'stream-chat';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { type FactSubject, getJoinFact, getMessageFact } from './discussionFacts';

/**
 * Reports to analytics that the attendee has joined the channel, and their actions there. `onChatAction` gets the
 * events of all members.
 */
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
