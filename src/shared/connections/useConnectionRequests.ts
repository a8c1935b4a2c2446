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

/** Whom the user connects with. */
export interface OtherAttendee {
  id: string;
  contactId?: string | null;
}

type Contact = OtherAttendee & { contactId: string };

/** The contacts about whom a request is on its way, whichever screen sent it. */
const busyContacts = new WeakMap<ApolloClient, Set<string>>();

/** Answers false where another request is on its way. */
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
  try {
    const { data } = await client.query({
      query: GET_CONNECTION_STATUS,
      variables: { attendeeId: id },
      fetchPolicy: 'no-cache',
    });
    return data?.getAttendee?.connectionStatus ?? undefined;
  } catch (error) {
    logger.warn('Could not ask what became of a connection', error);
    return undefined;
  }
}

/** What the other attendee may have done first, by the status that the user wanted. */
const OVERTAKEN_BY: Partial<Record<ConnectionStatusKey, readonly ConnectionStatusKey[]>> = {
  AWAITING_RESPONSE: ['PENDING', 'CONNECTED'],
  DECLINED: ['NOT_CONNECTED'],
};

/**
 * Answers the status that holds now, and the one that was known before. A refusal counts only if the service has
 * another status than the wanted one: its first answer may have been lost, or another phone of the user may have been
 * faster. It doesn't count either where the other attendee has invited the user, accepted, or withdrawn meanwhile.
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
    const actual = await readStatus(client, other);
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
 * Asks the service, and once it agrees, writes the new status and records the fact. A request fails with the
 * service's error; it answers false and does nothing while another about the same person is on its way. An invitation
 * answers what to tell people: that person may have invited the user first.
 */
export function useConnectionRequests(factOrigin: string) {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const { attendeeId, contactId } = useUserInfo();

  return useMemo(() => {
    const user = { id: attendeeId ?? undefined, contactId };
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

      cancelOrRemove: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          const { previous } = await change(
            client,
            contact,
            'NOT_CONNECTED',
            CANCEL_OR_REMOVE_ATTENDEE_CONNECTION,
          );
          if (previous === undefined) return true;
          const wasConnected = previous === 'CONNECTED';
          if (wasConnected && attendeeId) {
            removeFromConnectionsOf(client.cache, other.id, attendeeId);
            removeFromConnectionsOf(client.cache, attendeeId, other.id);
          }
          const id = wasConnected ? 'Remove Connection' : 'Cancel Connection Request';
          track({ id, ...partiesOf(user, other) }, eventId);
          return true;
        }),
    };
  }, [client, eventId, attendeeId, contactId, factOrigin]);
}
