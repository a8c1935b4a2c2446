import { useContext } from 'react';
import { AttendeeMessagingContext } from './AttendeeMessagingContext';
import { type GetStreamClient, useStreamClient } from './StreamClientContext';
import { useMessagingAvailability } from './useMessagingAvailability';

/** Returns the state of the attendee's chat. Given `getStreamClient`, it also connects, if the event has messaging. */
export function useAttendeeMessaging({ getStreamClient }: { getStreamClient?: GetStreamClient } = {}) {
  const messaging = useContext(AttendeeMessagingContext);
  const { isMessagingEnabled, attendeeId } = useMessagingAvailability();
  const chatEnabled = isMessagingEnabled && !!attendeeId;
  const { disconnect, ...held } = useStreamClient({ getStreamClient, chatEnabled });
  if (!messaging) throw new Error('Messaging can only be used inside an open event');
  return {
    ...messaging,
    ...held,
    isMessagingEnabled,
    // Discussions use the same client, and count their unread messages even where the event has no messaging.
    unreadCount: isMessagingEnabled ? messaging.unreadCount : 0,
    disconnectFromMessaging: disconnect,
  };
}
