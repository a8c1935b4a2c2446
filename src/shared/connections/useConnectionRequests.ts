import type { ApolloClient, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { track } from '@/account/analytics';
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
import { type ConnectionStatus, removeUserFromConnectionsOf, writeConnection } from './connectionCache';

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

async function sendOnce(
  client: ApolloClient,
  { id, contactId }: OtherAttendee,
  send: (other: Contact) => Promise<unknown>,
): Promise<boolean> {
  if (!contactId) throw new Error('The attendee has no contact id');
  const busy = busyContacts.get(client) ?? new Set();
  if (busy.has(contactId)) return false;
  busyContacts.set(client, busy.add(contactId));
  try {
    await send({ id, contactId });
    return true;
  } finally {
    busy.delete(contactId);
  }
}

async function readStatus(client: ApolloClient, { id }: Contact): Promise<ConnectionStatus | undefined> {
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

/**
 * Answers the status that was known before. A refusal counts only if the service has another status than the wanted
 * one: its first answer may have been lost, or another phone of the user may have been faster.
 */
async function change(
  client: ApolloClient,
  other: Contact,
  wanted: ConnectionStatus,
  mutation: TypedDocumentNode<unknown, { contactId: string }>,
): Promise<unknown> {
  try {
    await client.mutate({ mutation, variables: { contactId: other.contactId } });
  } catch (failure) {
    const actual = await readStatus(client, other);
    if (actual !== wanted) {
      if (actual) writeConnection(client.cache, other, actual);
      throw failure;
    }
  }
  return writeConnection(client.cache, other, wanted);
}

const partiesOf = (initiator: Partial<OtherAttendee>, recipient: Partial<OtherAttendee>) => ({
  initiator_contact_id: initiator.contactId ?? null,
  initiator_attendee_id: initiator.id ?? null,
  recipient_contact_id: recipient.contactId ?? null,
  recipient_attendee_id: recipient.id ?? null,
});

/**
 * Asks the service, and once it agrees, writes the new status and records the fact. A request fails with the
 * service's error; it answers false and does nothing while another about the same person is on its way.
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
          await change(client, contact, 'AWAITING_RESPONSE', REQUEST_ATTENDEE_CONNECTION);
          track({ id: 'Send Connection Request', ...partiesOf(user, other), factOrigin }, eventId);
        }),

      accept: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          await change(client, contact, 'CONNECTED', ACCEPT_ATTENDEE_CONNECTION);
          track({ id: 'Accept Connection Request', ...partiesOf(other, user), factOrigin }, eventId);
        }),

      decline: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          await change(client, contact, 'DECLINED', DECLINE_ATTENDEE_CONNECTION);
          track({ id: 'Decline Connection Request', ...partiesOf(other, user), factOrigin }, eventId);
        }),

      cancelOrRemove: (other: OtherAttendee) =>
        sendOnce(client, other, async (contact) => {
          const previous = await change(
            client,
            contact,
            'NOT_CONNECTED',
            CANCEL_OR_REMOVE_ATTENDEE_CONNECTION,
          );
          if (previous === undefined) return;
          const wasConnected = previous === 'CONNECTED';
          if (wasConnected) removeUserFromConnectionsOf(client.cache, other.id, attendeeId);
          const id = wasConnected ? 'Remove Connection' : 'Cancel Connection Request';
          track({ id, ...partiesOf(user, other) }, eventId);
        }),
    };
  }, [client, eventId, attendeeId, contactId, factOrigin]);
}
