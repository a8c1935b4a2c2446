import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useState } from 'react';
import { CHECK_ATTENDEE_HAS_CHANNELS, ON_ATTENDEE_HAS_CHANNELS } from '@/graphql/operations/chat';
import { Logger } from '@/services/logging/logger';
import { useNetInfo } from '@/services/network';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { useOnSocketReconnect } from '../subscriptions/useOnSocketReconnect';
import { useWebsocketSubscriptionsHandler } from '../subscriptions/useWebsocketSubscriptionsHandler';
import { useChatService } from './StreamClientContext';
import { useAttendeeMessaging } from './useAttendeeMessaging';

const logger = new Logger('useMessagingSubscription');

/** Connects the chat as soon as the attendee has a conversation, so that unread messages are counted. */
export function useMessagingSubscription(eventId: string, attendeeId?: string | null): string | undefined {
  const graphql = useApolloClient();
  const { isInternetReachable } = useNetInfo();
  const { getStreamClient } = useChatService();
  const [attendeeWithChannels, setAttendeeWithChannels] = useState<string>();
  const hasChannels = !!attendeeId && attendeeWithChannels === attendeeId;
  const { client, isMessagingEnabled } = useAttendeeMessaging(hasChannels ? { getStreamClient } : {});
  const isWaiting = !!attendeeId && !hasChannels && !client;
  const [hasCheckFailed, setHasCheckFailed] = useState(false);

  // Repeated after each interruption, because the subscription doesn't report what has happened meanwhile.
  const check = useCallback(async () => {
    if (!isWaiting || !isMessagingEnabled || !isInternetReachable) return;
    try {
      const { data } = await graphql.query({ query: CHECK_ATTENDEE_HAS_CHANNELS, fetchPolicy: 'no-cache' });
      setHasCheckFailed(false);
      if (data?.checkAttendeeHasChannels?.hasChannels) setAttendeeWithChannels(attendeeId);
    } catch (error) {
      logger.warn('Could not check whether the attendee has conversations', error);
      setHasCheckFailed(true);
    }
  }, [graphql, attendeeId, isWaiting, isMessagingEnabled, isInternetReachable]);
  useEffect(() => void check(), [check]);
  useOnSocketReconnect(check);
  useRetryAfterFailure(hasCheckFailed && isWaiting, check);

  const [error] = useWebsocketSubscriptionsHandler(
    { query: ON_ATTENDEE_HAS_CHANNELS, variables: { eventId, attendeeId: attendeeId ?? '' } },
    'messagingChannels',
    !isWaiting,
    isInternetReachable,
    false,
    () => setAttendeeWithChannels(attendeeId ?? undefined),
  );
  return error;
}
