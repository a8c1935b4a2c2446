import { useMemo } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { type LocalScalars, localGql } from '@/services/gql';

const ROLES = { ATTENDEE: 'attendee', MODERATOR: 'moderator' } as const;

type Role = (typeof ROLES)[keyof typeof ROLES];

const GET_USER_ROLES_DATA = localGql(`
  query getUserRolesData($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      user @client { id attendeeId roles }
    }
  }
`);

/**
 * Returns a list with the user's role in a session. Without a session, users only count as moderators if they moderate
 * all sessions.
 */
export function getRoles(sessionId: string | undefined, roles?: LocalScalars['Roles'] | null): Role[] {
  const lists = (sessionIds: unknown) =>
    Boolean(sessionId) && Array.isArray(sessionIds) && sessionIds.includes(sessionId);
  const isModerator =
    roles?.GLOBAL_MODERATOR ||
    roles?.AUDIENCE_ENGAGEMENT_GLOBAL_MODERATOR ||
    lists(roles?.SESSION_MODERATOR) ||
    lists(roles?.AUDIENCE_ENGAGEMENT_MODERATOR);
  return [isModerator ? ROLES.MODERATOR : ROLES.ATTENDEE];
}

/** Returns whether the user is logged in, and whether they moderate a session. While loading, neither is the case. */
export function useAuthorizedRoles() {
  const { eventId } = useEventContext();
  const { data, loading } = useQuery(GET_USER_ROLES_DATA, { variables: { eventId } });
  const { attendeeId, roles } = data?.event?.user ?? {};
  return useMemo(
    () => ({
      loading,
      isLoggedIn: Boolean(attendeeId),
      canModerate: (sessionId?: string) => getRoles(sessionId, roles).includes(ROLES.MODERATOR),
    }),
    [loading, attendeeId, roles],
  );
}
