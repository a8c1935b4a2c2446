/*
 * Guards the resolvers of a session's live features. The checks build on each other: login, then
 * event and session, then the moderator role, and each returns what the resolver needs next.
 */
import type { DemoAttendee } from '../../../events/types';
import { findInteractions, moderates, type SessionInteractions } from '../../../sessionInteractions';
import type { World } from '../../../world';
import { type Caller, createServiceError, requireLogin } from '../endpoint';

export type SessionIds = Record<'eventId' | 'sessionId', string>;

interface SessionAccess {
  interactions: SessionInteractions;
  attendee: DemoAttendee;
}

export const SESSION_HINT = 'words of its name, or its id';

export const getSessionIds = ({ event, sessionId }: SessionInteractions): SessionIds => ({
  eventId: event.id,
  sessionId,
});

export function requireSessionAccess(
  world: World,
  { eventId, sessionId }: SessionIds,
  caller: Caller,
): SessionAccess {
  const { event, attendee } = requireLogin(caller);
  // Ids of another event lead to the same 404 as an unknown session, so the answer doesn't reveal
  // which of the two it was.
  const interactions = event.id === eventId ? findInteractions(world, event, sessionId) : undefined;
  if (!interactions) throw createServiceError('There is no such session.', '404');
  return { interactions, attendee };
}

export function requireModeratorAccess(world: World, ids: SessionIds, caller: Caller): SessionAccess {
  const access = requireSessionAccess(world, ids, caller);
  // Runs after the session check, so a moderator of one session gains nothing in another.
  if (!moderates(access.attendee, ids.sessionId))
    throw createServiceError('Only moderators may do that.', '403');
  return access;
}
