import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { track } from '@/account/analytics';
import { TOAST_TYPES } from '@/components/constants';
import { useEventContext } from '@/database/eventContext';
import {
  ACCEPT_ATTENDEE_CONNECTION,
  CANCEL_OR_REMOVE_ATTENDEE_CONNECTION,
  DECLINE_ATTENDEE_CONNECTION,
  REQUEST_ATTENDEE_CONNECTION,
} from '@/graphql/operations/attendees';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useUserInfo } from '../people/useUserInfo';
import { type ConnectionStatusKey, removeFromConnectionsOf, writeConnection } from './connectionCache';

const GET_CONNECTION_STATUS = remoteGql(`
  query GET_ATTENDEE_CONNECTION_STATUS($attendeeId: ID) {
    getAttendee(attendeeId: $attendeeId) { id connectionStatus }
  }
`);

const logger = new Logger('useConnectionRequests');

/** The attendee with whom the user has, or wants, a connection. */
export interface OtherAttendee {
  id: string;
  contactId?: string | null;
}

type Contact = OtherAttendee & { contactId: string };

/** Ids of the contacts for whom a request is running, from any screen. */
const busyContacts = new WeakMap<ApolloClient, Set<string>>();

/** Sends a request, unless another one for the same contact is running: then it returns false. */
async function sendOnce<Result>(
  client: ApolloClient,
  { id, contactId }: OtherAttendee,
  send: (other: Contact) => Promise<Result>,
): Promise<Result | false> {
  if (!contactId) throw new Error('The attendee has no contact id');
  const busy = busyContacts.get(client) ?? new Set();
  if (busy.has(contactId)) return false;
  busyContacts.set(client, busy.add(contactId));
  try {
    return await send({ id, contactId });
  } finally {
    busy.delete(contactId);
  }
}

async function readStatus(client: ApolloClient, { id }: Contact): Promise<ConnectionStatusKey | undefined> {
  const { data } = await client.query({
    query: GET_CONNECTION_STATUS,
    variables: { attendeeId: id },
    fetchPolicy: 'no-cache',
  });
  return data?.getAttendee?.connectionStatus ?? undefined;
}

/**
 * For each status that the user can request: the statuses that the connection has instead if the other attendee was
 * faster.
 */
const OVERTAKEN_BY: Partial<Record<ConnectionStatusKey, readonly ConnectionStatusKey[]>> = {
  AWAITING_RESPONSE: ['PENDING', 'CONNECTED'],
  DECLINED: ['NOT_CONNECTED'],
};

/**
 * Sends the mutation, and returns the connection's new status with the one that was cached before. If the mutation
 * fails, the service is asked for the actual status. The change still counts as successful if that is the wanted
 * status: perhaps only the response was lost, or another phone of the user was faster. It also counts if the other
 * attendee has meanwhile invited the user, accepted or withdrawn.
 */
async function change(
  client: ApolloClient,
  other: Contact,
  wanted: ConnectionStatusKey,
  mutation: TypedDocumentNode<unknown, { contactId: string }>,
): Promise<{ status: ConnectionStatusKey; previous: unknown }> {
  let status = wanted;
  try {
    await client.mutate({ mutation, variables: { contactId: other.contactId } });
  } catch (failure) {
    const actual = await readStatus(client, other).catch((error: unknown) => {
      logger.warn('Could not check the status of a connection', error);
      return undefined;
    });
    if (!actual) throw failure;
    status = actual;
    if (actual !== wanted && !OVERTAKEN_BY[wanted]?.includes(actual)) {
      writeConnection(client.cache, other, actual);
      throw failure;
    }
  }
  return { status, previous: writeConnection(client.cache, other, status) };
}

const partiesOf = (initiator: Partial<OtherAttendee>, recipient: Partial<OtherAttendee>) => ({
  initiator_contact_id: initiator.contactId ?? null,
  initiator_attendee_id: initiator.id ?? null,
  recipient_contact_id: recipient.contactId ?? null,
  recipient_attendee_id: recipient.id ?? null,
});

/**
 * Returns functions that change a connection: in the service, then in the cache, and then in analytics. They reject
 * with the service's error. While another request for the same attendee is running, they do nothing and resolve to
 * false. `invite` resolves to the toast to show, since the other attendee may have invited the user first.
 */
export function useConnectionRequests(factOrigin: string) {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const { attendeeId, contactId } = useUserInfo();

  return useMemo(() => {
    const user = { id: attendeeId ?? undefined, contactId };

    async function cancelOrRemove(other: Contact) {
      const { previous } = await change(client, other, 'NOT_CONNECTED', CANCEL_OR_REMOVE_ATTENDEE_CONNECTION);
      if (previous === undefined) return true;
      const wasConnected = previous === 'CONNECTED';
      if (wasConnected && attendeeId) {
        removeFromConnectionsOf(client.cache, other.id, attendeeId);
        removeFromConnectionsOf(client.cache, attendeeId, other.id);
      }
      const id = wasConnected ? 'Remove Connection' : 'Cancel Connection Request';
      track({ id, ...partiesOf(user, other) }, eventId);
      return true;
    }

    return {
      invite: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          const { status } = await change(client, contact, 'AWAITING_RESPONSE', REQUEST_ATTENDEE_CONNECTION);
          if (status === 'PENDING') return TOAST_TYPES.CONNECT_CROSSED;
          track({ id: 'Send Connection Request', ...partiesOf(user, other), factOrigin }, eventId);
          return TOAST_TYPES.CONNECT_SUCCESS;
        }),

      accept: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          await change(client, contact, 'CONNECTED', ACCEPT_ATTENDEE_CONNECTION);
          track({ id: 'Accept Connection Request', ...partiesOf(other, user), factOrigin }, eventId);
          return true;
        }),

      decline: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          await change(client, contact, 'DECLINED', DECLINE_ATTENDEE_CONNECTION);
          track({ id: 'Decline Connection Request', ...partiesOf(other, user), factOrigin }, eventId);
          return true;
        }),

      /**
       * Withdraws an invitation. If the other attendee has already accepted it, or has invited the user since, nothing is
       * withdrawn, and it resolves to the toast to show.
       */
      cancel: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          // The mutation would remove the connection, or the other attendee's invitation. If the status can't be read, the
          // cancellation fails, too: that can be repeated, but a removed connection can't be restored.
          const status = await readStatus(client, contact);
          if (status !== 'CONNECTED' && status !== 'PENDING') return cancelOrRemove(contact);
          writeConnection(client.cache, contact, status);
          return status === 'CONNECTED' ? TOAST_TYPES.CONNECT_ACCEPTED : TOAST_TYPES.CONNECT_CROSSED;
        }),

      remove: (other: OtherAttendee) => sendOnce(client, other, cancelOrRemove),
    };
  }, [client, eventId, attendeeId, contactId, factOrigin]);
}
