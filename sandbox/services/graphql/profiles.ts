/*
 * Describes attendees to one another and finds the connections between them. describeAttendee
 * combines the public fields with the contact id, the connection as the viewer may see it and the
 * answers to the event's profile questions. Contact ids are computed from attendee ids on demand,
 * so no table of them has to be kept.
 */
import { EventGame } from '../../eventGame';
import { createStableGuid } from '../../events/ids';
import type { DemoAttendee, DemoConnection, DemoEvent } from '../../events/types';
import type { Login } from '../../logins';
import type { World } from '../../world';

/** Returns the id under which other attendees know this one. It differs from the attendee id. */
export function contactIdOf({ id }: DemoAttendee): string {
  return createStableGuid('contact', id);
}

/**
 * Computes the contact id of one attendee after another until one matches, since nothing maps
 * contact ids back.
 */
export function findByContactId({ attendees }: DemoEvent, contactId: string): DemoAttendee | undefined {
  return attendees.find((attendee) => contactIdOf(attendee) === contactId);
}

/**
 * The order of the two attendees doesn't matter here. Who invited whom can still be read from the
 * connection's `from`.
 */
export function findConnection(
  event: DemoEvent,
  one: DemoAttendee,
  other: DemoAttendee,
): DemoConnection | undefined {
  return event.connections?.find(
    ({ from, to }) => (from === one.id && to === other.id) || (from === other.id && to === one.id),
  );
}

/**
 * The order of the checks matters: the inviting side must be dealt with before the declined state
 * is looked at. After a refusal, the inviter still gets AWAITING_RESPONSE, while the invited
 * attendee gets DECLINED.
 */
function describeConnection(event: DemoEvent, viewer: DemoAttendee, other: DemoAttendee) {
  const connection = findConnection(event, viewer, other);
  if (!connection) return 'NOT_CONNECTED';
  if (connection.state === 'connected') return 'CONNECTED';
  // The inviting attendee doesn't learn that the invitation was declined.
  if (connection.from === viewer.id) return 'AWAITING_RESPONSE';
  return connection.state === 'declined' ? 'DECLINED' : 'PENDING';
}

/** Returns an attendee as the logged-in attendee sees them. */
export function describeAttendee(world: World, { event, attendee: viewer }: Login, attendee: DemoAttendee) {
  // Takes out the fields that are renamed or restricted below. Whatever isn't taken out here
  // reaches other attendees through `person`, so a new private field must be added to this list.
  const { email, isGuest = false, isCheckedIn = false, segmentIds = [], answers = {}, ...person } = attendee;
  return {
    ...person,
    contactId: contactIdOf(attendee),
    email: attendee === viewer ? email : null,
    guest: isGuest,
    checkedIn: isCheckedIn,
    attendeeSegmentIds: segmentIds,
    connectionStatus: attendee === viewer ? null : describeConnection(event, viewer, attendee),
    answers: (event.profileQuestions ?? []).map(({ id, name }, index) => ({
      questionId: id,
      filterName: name,
      filterOrder: index + 1,
      value: answers[id] ?? [],
    })),
    // As a function, it runs only when a query asks for the player.
    player: () => new EventGame(world, event).describePlayer(attendee.id),
  };
}
