import { useQuery } from '@/graphql/client';
import { SEARCH_ATTENDEE_MUTUAL_CONNECTIONS } from '@/graphql/operations/attendeeDirectory';
import { MAX_SIZE } from '@/shared/connections/connectionLists';

/** Whom an attendee is connected with. Their profile and the list share one result in the cache. */
export const useConnectionsOf = (attendeeId: string | undefined) =>
  useQuery(SEARCH_ATTENDEE_MUTUAL_CONNECTIONS, {
    variables: { attendeeId: attendeeId ?? '', criteria: { limit: MAX_SIZE } },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    skip: !attendeeId,
  });
