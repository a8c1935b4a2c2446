import type { DemoAttendee } from '../../../events/types';
import { findHall, type Hall, moderates } from '../../../halls';
import type { World } from '../../../world';
import { type Caller, refuse, requireLogin } from '../endpoint';

export type SessionIds = Record<'eventId' | 'sessionId', string>;

interface Visit {
  hall: Hall;
  attendee: DemoAttendee;
}

export const SESSION_HINT = 'words of its name, or its id';

export const idsOf = ({ event, sessionId }: Hall): SessionIds => ({ eventId: event.id, sessionId });

export function enterHall(world: World, { eventId, sessionId }: SessionIds, caller: Caller): Visit {
  const { event, attendee } = requireLogin(caller);
  const hall = event.id === eventId ? findHall(world, event, sessionId) : undefined;
  if (!hall) throw refuse('There is no such session.', '404');
  return { hall, attendee };
}

export function enterAsModerator(world: World, ids: SessionIds, caller: Caller): Visit {
  const visit = enterHall(world, ids, caller);
  if (!moderates(visit.attendee, ids.sessionId)) throw refuse('Only moderators may do that.', '403');
  return visit;
}
