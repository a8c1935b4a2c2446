import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useChatService } from '@/shared/messaging/StreamClientContext';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';

/** The chat client for a messaging screen, which tries a failed connection again when it comes to the front. */
export function useMessagingClient(isNeeded = true) {
  const { getStreamClient } = useChatService();
  const { client, streamClientError, clearError, isMessagingEnabled } = useAttendeeMessaging(
    isNeeded ? { getStreamClient } : {},
  );
  useFocusEffect(useCallback(() => clearError(), [clearError]));
  return { client, isUnavailable: isNeeded && (!!streamClientError || isMessagingEnabled === false) };
}
