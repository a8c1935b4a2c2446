import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER_CONFIG } from '@/shared/messaging/useMessagingAvailability';

/** Returns the id of the attendee who uses the app, and whether the event has connections between attendees. */
export function useChatUser() {
  const { eventId } = useEventContext();
  const event = useQuery(GET_USER_CONFIG, { variables: { eventId } }).data?.event;
  return {
    attendeeId: event?.user?.attendeeId,
    hasConnections: !!event?.appConfig?.features?.ATTENDEE_CONNECTIONS?.isEnabled,
  };
}
