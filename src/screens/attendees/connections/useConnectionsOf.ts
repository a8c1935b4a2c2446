import { useQuery } from '@/graphql/client';
import { SEARCH_ATTENDEE_MUTUAL_CONNECTIONS } from '@/graphql/operations/attendeeDirectory';
import { MAX_SIZE } from '@/shared/connections/connectionLists';

/** Loads the connections of an attendee. The attendee's profile and the list of connections share the cached result. */
export const useConnectionsOf = (attendeeId: string | undefined) =>
  useQuery(SEARCH_ATTENDEE_MUTUAL_CONNECTIONS, {
    variables: { attendeeId: attendeeId ?? '', criteria: { limit: MAX_SIZE } },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    skip: !attendeeId,
  });
