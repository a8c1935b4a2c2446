import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useChatService } from '@/shared/messaging/StreamClientContext';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';

/**
 * Returns the chat client for a screen. After a failed connection, it connects again when the screen comes to the
 * front.
 */
export function useMessagingClient(isNeeded = true) {
  const { getStreamClient } = useChatService();
  const { client, streamClientError, clearError, isMessagingEnabled } = useAttendeeMessaging(
    isNeeded ? { getStreamClient } : {},
  );
  useFocusEffect(useCallback(() => clearError(), [clearError]));
  return { client, isUnavailable: isNeeded && (!!streamClientError || isMessagingEnabled === false) };
}
