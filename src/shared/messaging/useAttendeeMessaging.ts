import { useContext } from 'react';
import { AttendeeMessagingContext } from './AttendeeMessagingContext';
import { type GetStreamClient, useStreamClient } from './StreamClientContext';
import { useMessagingAvailability } from './useMessagingAvailability';

/** The state of the attendee's chat. Given `getStreamClient` it connects, where the event has messaging. */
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
    // The rooms of discussions connect and count also where nobody could read the messages.
    unreadCount: isMessagingEnabled ? messaging.unreadCount : 0,
    disconnectFromMessaging: disconnect,
  };
}
