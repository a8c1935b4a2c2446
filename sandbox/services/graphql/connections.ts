/*
 * Manages who is connected with whom at an event, from the invitation through its answer to the
 * removal. A connection is one record with a sender, a receiver and a state: "waiting" becomes
 * "connected" or "declined". Changes go through `save`, which replaces the event's list and then
 * tells the receiver's subscribers how many invitations are open. Queries filter the same list,
 * describe each connection from one attendee's view, and page the result by date.
 */
import { createStableGuid } from '../../events/ids';
import type { DemoAttendee, DemoConnection, DemoEvent } from '../../events/types';
import { type Caller, type CreateResolvers, createServiceError, requireLogin } from './endpoint';
import { type PageRequest, paginate } from './paginate';
import { contactIdOf, findByContactId, findConnection } from './profiles';

interface Contact {
  contactId: string;
}

/** The connections between attendees, and their invitations to connect. */
export const createConnectionResolvers: CreateResolvers = ({ events }, topics) => {
  // Counts at the time of the call, so it has to run after the event's connections have changed.
  function publishInvitationCount(event: DemoEvent, attendeeId: string): void {
    topics.publish('attendeeConnectionsStatusChanged', {
      eventId: event.id,
      attendeeId,
      pendingConnectionsCount: invitationsOf(event, attendeeId).length,
    });
  }

  // Finds the old record by identity, so `connection` must be the very object in the event's list,
  // not a copy. A new connection matches nothing and is simply appended. The list is replaced
  // rather than edited, and a changed record moves to its end. Only the receiver is notified,
  // because only received invitations count as pending.
  function save(event: DemoEvent, connection: DemoConnection, change: Partial<DemoConnection> | 'remove') {
    const others = (event.connections ?? []).filter((other) => other !== connection);
    event.connections = change === 'remove' ? others : [...others, { ...connection, ...change }];
    publishInvitationCount(event, connection.to);
    return { success: true };
  }

  function invite(event: DemoEvent, from: DemoAttendee, to: DemoAttendee) {
    const earlier = findConnection(event, from, to);
    // A waiting or connected record blocks a new invitation, while a declined one may be replaced.
    if (earlier && earlier.state !== 'declined')
      throw createServiceError('There is a connection already.', '409');
    // Without this, the pair would have two records. Removing also publishes a count: if the
    // declined invitation went to the same person, who has one other invitation open, their
    // subscribers get 1 and then 2.
    if (earlier) save(event, earlier, 'remove');
    const requestedDate = new Date().toISOString();
    return save(event, { from: from.id, to: to.id, state: 'waiting', requestedDate }, {});
  }

  /** Returns the invitation from the given contact that the caller hasn't answered yet. */
  function findInvitation(caller: Caller, { contactId }: Contact) {
    const { event, attendee } = requireLogin(caller);
    const connection = findConnection(event, attendee, requireContact(event, contactId));
    // Comparing `to` keeps senders from answering their own invitations. If no connection was
    // found, the first comparison is already true, so `state` is read only from an existing one.
    if (connection?.to !== attendee.id || connection.state !== 'waiting') {
      throw createServiceError('There is no such invitation.', '404');
    }
    return { event, connection };
  }

  return {
    fields: {
      searchAttendeeConnections({ criteria = {} }: { criteria?: PageRequest & { status?: string } }, caller) {
        const { event, attendee } = requireLogin(caller);
        // Any status but "PENDING", including none, lists the established connections.
        const found =
          criteria.status === 'PENDING'
            ? invitationsOf(event, attendee.id)
            : connectionsOf(event, attendee.id);
        return paginate(
          found.map((connection) => describeConnection(event, connection, attendee.id)),
          byAge,
          criteria,
        );
      },

      searchAttendeeMutualConnections(
        { attendeeId, criteria }: { attendeeId: string; criteria?: PageRequest },
        caller,
      ) {
        const { event, attendee } = requireLogin(caller);
        const isVisible = event.attendees.some(
          (other) => other.id === attendeeId && (other === attendee || other.visibility === 'Public'),
        );
        // Hidden and unknown attendees give an empty page instead of an error.
        if (!isVisible) return paginate([], byAge, criteria);
        // `own` holds the ids of the caller's partners. If the caller knows B and C, and the other
        // attendee knows C and D, then C is mutual and D isn't. The caller may appear in the list
        // too, but never as mutual.
        const own = connectionsOf(event, attendee.id).map((connection) => partnerIn(connection, attendee.id));
        const people = connectionsOf(event, attendeeId).map((connection) => ({
          ...describeConnection(event, connection, attendeeId),
          mutual: own.includes(partnerIn(connection, attendeeId)),
        }));
        return paginate(people, byAge, criteria);
      },

      getPendingAttendeeConnectionCount(_: unknown, caller) {
        const { event, attendee } = requireLogin(caller);
        return { pendingCount: invitationsOf(event, attendee.id).length };
      },

      requestAttendeeConnection({ contactId }: Contact, caller) {
        const { event, attendee } = requireLogin(caller);
        return invite(event, attendee, requireContact(event, contactId));
      },

      acceptAttendeeConnection(contact: Contact, caller) {
        const { event, connection } = findInvitation(caller, contact);
        return save(event, connection, { state: 'connected', connectedDate: new Date().toISOString() });
      },

      declineAttendeeConnection(contact: Contact, caller) {
        const { event, connection } = findInvitation(caller, contact);
        // The record stays in the list as declined, and that state is what lets `invite` accept
        // another attempt.
        return save(event, connection, { state: 'declined' });
      },

      cancelOrRemoveAttendeeConnection({ contactId }: Contact, caller) {
        const { event, attendee } = requireLogin(caller);
        // The state isn't checked, so the same call withdraws a waiting invitation and ends an
        // established connection.
        const connection = findConnection(event, attendee, requireContact(event, contactId));
        if (!connection) throw createServiceError('There is no such connection.', '404');
        return save(event, connection, 'remove');
      },

      attendeeConnectionsStatusChanged(wanted: { eventId: string; attendeeId: string }, caller) {
        const { event, attendee } = requireLogin(caller);
        // Subscribes before publishing; otherwise the current count would go out before this
        // subscription exists.
        const counts = topics.subscribe('attendeeConnectionsStatusChanged', wanted);
        // Starts with the current count, since invitations may have arrived while the phone was offline.
        publishInvitationCount(event, attendee.id);
        return counts;
      },
    },
    actions: {
      invite: {
        label: 'Let one attendee invite another',
        fields: { from: 'bruno@fernlight.example', to: 'nora@fernlight.example' },
        // Uses the first event that both people attend. An existing connection there still ends in
        // the 409 of `invite`, whereas `success: false` means that no event has both.
        run({ from, to }) {
          for (const event of events) {
            const inviter = event.attendees.find(({ email }) => email === from);
            const invited = event.attendees.find(({ email }) => email === to);
            if (inviter && invited) return invite(event, inviter, invited);
          }
          return { success: false };
        },
      },
    },
  };
};

function requireContact(event: DemoEvent, contactId: string): DemoAttendee {
  const contact = findByContactId(event, contactId);
  if (!contact) throw createServiceError('There is no such attendee.', '404');
  return contact;
}

/**
 * Invitations that the attendee has sent don't count, only received ones without an answer.
 */
function invitationsOf({ connections = [] }: DemoEvent, attendeeId: string): DemoConnection[] {
  return connections.filter(({ to, state }) => to === attendeeId && state === 'waiting');
}

function connectionsOf({ connections = [] }: DemoEvent, attendeeId: string): DemoConnection[] {
  return connections.filter(
    ({ from, to, state }) => state === 'connected' && (from === attendeeId || to === attendeeId),
  );
}

/**
 * Expects the attendee to be on one side of the connection; for anybody else it returns the
 * sender.
 */
function partnerIn({ from, to }: DemoConnection, attendeeId: string): string {
  return from === attendeeId ? to : from;
}

/**
 * Dates written by `toISOString` sort as text in order of time. Waiting invitations have no
 * connection date and use the request date, and the partner's id separates equal dates.
 */
function byAge({ connectedDate, requestedDate, attendeeId }: ReturnType<typeof describeConnection>): string {
  return `${connectedDate ?? requestedDate} ${attendeeId}`;
}

/** Returns the connection from one attendee's view, with the data of the other one. */
function describeConnection({ attendees }: DemoEvent, connection: DemoConnection, attendeeId: string) {
  // The partner's fields are spread first in the result, so that the connection's own id replaces
  // the attendee's. If the partner isn't among the attendees, the partner's fields stay undefined
  // and the connection is still returned.
  const partner = attendees.find(({ id }) => id === partnerIn(connection, attendeeId));
  const { from, to, requestedDate, connectedDate } = connection;
  return {
    ...partner,
    id: createStableGuid('connection', from, to),
    attendeeId: partner?.id,
    contactId: partner && contactIdOf(partner),
    salutation: partner?.prefix,
    profileImageUrl: partner?.profilePicture,
    createdDate: requestedDate,
    requestedDate,
    connectedDate,
  };
}
