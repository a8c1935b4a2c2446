import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';

export const GET_USER_CONFIG = localGql(`
  query getUserConfig($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client { id attendeeId }
      appConfig @client { id features }
    }
  }
`);

/** Returns whether the event has messaging, `undefined` while that is loading, and the id of the attendee. */
export function useMessagingAvailability() {
  const { eventId } = useEventContext();
  const { data } = useQuery(GET_USER_CONFIG, { variables: { eventId } });
  return {
    isMessagingEnabled: data && !!data.event?.appConfig?.features?.MESSAGING?.isEnabled,
    attendeeId: data?.event?.user?.attendeeId,
  };
}
