import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER_CONFIG } from '@/shared/messaging/useMessagingAvailability';

/** Who is looking for other attendees, and whether the event shows who they are connected with. */
export function useChatUser() {
  const { eventId } = useEventContext();
  const event = useQuery(GET_USER_CONFIG, { variables: { eventId } }).data?.event;
  return {
    attendeeId: event?.user?.attendeeId,
    hasConnections: !!event?.appConfig?.features?.ATTENDEE_CONNECTIONS?.isEnabled,
  };
}
