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

/** What both ways out of a refusal need: the sessions concerned, and the switch between them. */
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

  /** Closes the screen at once. The one below tells the outcome. */
  function switchTo(session: Session, idsToCancel: string[]): void {
    close();
    // Asking for a session that is in the schedule would remove it.
    if (session.isInSchedule) return;
    addOrRemoveSessionForCurrentUser(session, idsToCancel).catch((error) =>
      logger.error('Could not switch sessions', error),
    );
  }

  return { state, switchTo, close };
}
