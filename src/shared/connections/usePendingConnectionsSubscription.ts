import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useRef, useState } from 'react';
import { useQuery } from '@/graphql/client';
import { SEARCH_ATTENDEE_CONNECTIONS } from '@/graphql/operations/attendeeDirectory';
import {
  GET_PENDING_ATTENDEE_CONNECTION_COUNT,
  ON_UPDATE_PENDING_ATTENDEE_CONNECTION_COUNT,
} from '@/graphql/operations/attendees';
import { Logger } from '@/services/logging/logger';
import { useNetInfo } from '@/services/network';
import { tryFetch } from '../refetch/tryFetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { useOnSocketReconnect } from '../subscriptions/useOnSocketReconnect';
import { useWebsocketSubscriptionsHandler } from '../subscriptions/useWebsocketSubscriptionsHandler';
import { useLogError } from '../tracking/useLogError';
import { addInvitations, readInvitations } from './connectionCache';
import { PENDING_CRITERIA } from './connectionLists';

const logger = new Logger('usePendingConnectionsSubscription');

/** Loads new invitations into the cached list. The subscription only reports how many there are, not from whom. */
async function listNewInvitations(client: ApolloClient): Promise<void> {
  const known = readInvitations(client.cache);
  if (!known) return;
  const { data } = await client.query({
    query: SEARCH_ATTENDEE_CONNECTIONS,
    variables: { criteria: PENDING_CRITERIA },
    fetchPolicy: 'no-cache',
  });
  // Skips invitations that were listed before the query: the user may have accepted or ignored them meanwhile.
  const knownIds = new Set(known.map(({ contactId }) => contactId));
  const invitations = data?.searchAttendeeConnections?.data ?? [];
  addInvitations(
    client.cache,
    invitations.filter(({ contactId }) => !knownIds.has(contactId)),
  );
}

/**
 * Returns how many invitations wait for the attendee. The number is queried once, and then updated by a subscription.
 */
export function usePendingConnectionsSubscription(
  eventId: string,
  attendeeId: string | null | undefined,
  enabled: boolean,
): number {
  const isOff = !attendeeId || !enabled;
  const { isInternetReachable } = useNetInfo();
  const query = useQuery(GET_PENDING_ATTENDEE_CONNECTION_COUNT, {
    fetchPolicy: 'no-cache',
    skip: isOff,
  });
  const [pushed, setPushed] = useState<number>();
  // Drops the pushed number when the subscription ends: later, it would be outdated or another attendee's.
  if (isOff && pushed !== undefined) setPushed(undefined);

  const [error] = useWebsocketSubscriptionsHandler(
    {
      query: ON_UPDATE_PENDING_ATTENDEE_CONNECTION_COUNT,
      variables: { eventId, attendeeId: attendeeId ?? '' },
    },
    'pendingConnections',
    isOff,
    isInternetReachable,
    false,
    (client, { attendeeConnectionsStatusChanged }) => {
      const pendingCount = attendeeConnectionsStatusChanged?.pendingConnectionsCount;
      if (pendingCount === undefined) return;
      setPushed(pendingCount ?? 0);
      const count = { __typename: 'AttendeeConnectionPendingCount', pendingCount };
      client.writeQuery({
        query: GET_PENDING_ATTENDEE_CONNECTION_COUNT,
        data: { getPendingAttendeeConnectionCount: count },
      });
    },
  );
  const readAgain = () => query.refetch().then(() => setPushed(undefined));
  useOnSocketReconnect(() => {
    if (!isOff) tryFetch(readAgain);
  });
  useRetryAfterFailure(query.error, readAgain);
  useLogError(logger, 'Error subscribing to pending connections.', error);

  const count = isOff ? 0 : (pushed ?? query.data?.getPendingAttendeeConnectionCount?.pendingCount ?? 0);
  const client = useApolloClient();
  const lastCount = useRef(0);
  useEffect(() => {
    // Compares with the last number rather than with the list, which keeps invitations that were withdrawn, or accepted
    // on another phone.
    if (count > lastCount.current) tryFetch(() => listNewInvitations(client));
    lastCount.current = count;
  }, [client, count]);
  return count;
}
