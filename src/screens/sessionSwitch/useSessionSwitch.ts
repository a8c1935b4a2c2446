import { useGoBack } from '@/components/headers/useGoBack';
import { useQuery } from '@/graphql/client';
import { GET_SESSIONS_BY_IDS } from '@/graphql/operations/sessions';
import type { Session } from '@/graphql/resolvers/sessions/session';
import { useLocale } from '@/localization/LocaleContext';
import { type Loadable, toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useAddOrRemoveSessionForCurrentUser } from '@/shared/enrollment/useAddOrRemoveSessionForCurrentUser';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { useWebcastStreamStatusContext } from '@/shared/webcasts/webcastStreamStatusContext';

export type ListedSession = Session & { showStreamingNow?: boolean };

export interface Choice {
  selectedSession: Session;
  sessions: ListedSession[];
}

const logger = new Logger('useSessionSwitch');

/**
 * Returns the sessions between which the attendee can choose after a session couldn't be added or removed, and a
 * function that switches between them.
 */
export function useSessionSwitch(
  { eventId, isLoggedIn }: AuthStatus,
  selectedSessionId = '',
  listedIds: readonly string[] = [],
) {
  const { locale } = useLocale();
  const close = useGoBack();
  const { isSessionStreaming } = useWebcastStreamStatusContext(isLoggedIn);
  const { addOrRemoveSessionForCurrentUser } = useAddOrRemoveSessionForCurrentUser({
    isLoggedIn,
    refetchQueries: ['getAttendeeSchedule'],
  });
  const query = useQuery(GET_SESSIONS_BY_IDS, {
    variables: { eventId, sessionIds: [selectedSessionId, ...listedIds], locale },
    fetchPolicy: 'cache-and-network',
  });

  const state: Loadable<Choice | undefined> = toLoadable(query, ({ event }) => {
    const found = event?.sessions ?? [];
    const selectedSession = found.find(({ id }) => id === selectedSessionId);
    const sessions = found
      .filter(({ id }) => listedIds.includes(id))
      .map((session) => ({ ...session, showStreamingNow: isSessionStreaming(session.id) }));
    return selectedSession && { selectedSession, sessions };
  });

  /** Switches to the session. Closes this screen at once, and the one below shows the result. */
  function switchTo(session: Session, idsToCancel: string[]): void {
    close();
    // `addOrRemoveSessionForCurrentUser` would remove a session that is already in the schedule.
    if (session.isInSchedule) return;
    addOrRemoveSessionForCurrentUser(session, idsToCancel).catch((error) =>
      logger.error('Could not switch sessions', error),
    );
  }

  return { state, switchTo, close };
}
