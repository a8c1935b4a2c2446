import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';

const GET_BADGE = localGql(`
  query getBadgeConfirmationNumber($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client {
        id
        profile @client { id digitalBadge @client { id confirmationNumber } }
      }
    }
  }
`);

/** Returns the confirmation number of the attendee's badge, by which exhibitors identify attendees. */
export function useConfirmationNumber() {
  const { eventId } = useEventContext();
  const query = useQuery(GET_BADGE, { variables: { eventId }, fetchPolicy: 'cache-and-network' });
  return { query, confirmationNumber: query.data?.event?.user.profile?.digitalBadge.confirmationNumber };
}
