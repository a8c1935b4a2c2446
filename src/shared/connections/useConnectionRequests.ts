import type { ApolloClient } from '@apollo/client';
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
import { useUserInfo } from '../people/useUserInfo';
import {
  acceptInvitation,
  removeConnection,
  removeInvitation,
  removeUserFromConnectionsOf,
  writeConnectionStatus,
} from './connectionCache';

/** Whom the user connects with. */
export interface OtherAttendee {
  id: string;
  contactId?: string | null;
}

/** The contacts about whom a request is on its way, whichever screen sent it. */
const busyContacts = new WeakMap<ApolloClient, Set<string>>();

async function sendOnce(
  client: ApolloClient,
  { contactId }: OtherAttendee,
  send: (variables: { contactId: string }) => Promise<unknown>,
): Promise<boolean> {
  if (!contactId) throw new Error('The attendee has no contact id');
  const busy = busyContacts.get(client) ?? new Set();
  if (busy.has(contactId)) return false;
  busyContacts.set(client, busy.add(contactId));
  try {
    await send({ contactId });
    return true;
  } finally {
    busy.delete(contactId);
  }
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
    const { cache } = client;
    return {
      invite: (other: OtherAttendee) =>
        sendOnce(client, other, async (variables) => {
          await client.mutate({ mutation: REQUEST_ATTENDEE_CONNECTION, variables });
          writeConnectionStatus(cache, other.id, 'AWAITING_RESPONSE');
          track({ id: 'Send Connection Request', ...partiesOf(user, other), factOrigin }, eventId);
        }),

      accept: (other: OtherAttendee) =>
        sendOnce(client, other, async (variables) => {
          await client.mutate({ mutation: ACCEPT_ATTENDEE_CONNECTION, variables });
          writeConnectionStatus(cache, other.id, 'CONNECTED');
          acceptInvitation(cache, variables.contactId);
          track({ id: 'Accept Connection Request', ...partiesOf(other, user), factOrigin }, eventId);
        }),

      decline: (other: OtherAttendee) =>
        sendOnce(client, other, async (variables) => {
          await client.mutate({ mutation: DECLINE_ATTENDEE_CONNECTION, variables });
          writeConnectionStatus(cache, other.id, 'DECLINED');
          removeInvitation(cache, variables.contactId);
          track({ id: 'Decline Connection Request', ...partiesOf(other, user), factOrigin }, eventId);
        }),

      cancelOrRemove: (other: OtherAttendee) =>
        sendOnce(client, other, async (variables) => {
          await client.mutate({ mutation: CANCEL_OR_REMOVE_ATTENDEE_CONNECTION, variables });
          const previous = writeConnectionStatus(cache, other.id, 'NOT_CONNECTED');
          removeConnection(cache, variables.contactId);
          if (previous === undefined) return;
          const wasConnected = previous === 'CONNECTED';
          if (wasConnected) removeUserFromConnectionsOf(cache, other.id, attendeeId);
          const id = wasConnected ? 'Remove Connection' : 'Cancel Connection Request';
          track({ id, ...partiesOf(user, other) }, eventId);
        }),
    };
  }, [client, eventId, attendeeId, contactId, factOrigin]);
}
