import { NetworkStatus } from '@apollo/client';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { SESSION_DETAIL } from '@/graphql/operations/webcasts';
import { fetchLogged } from '@/shared/refetch/fetchLogged';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useRefetchWhenMoved } from '@/shared/sessions/useRefetchWhenMoved';
import { useSessionStatus } from '@/shared/webcasts/useSessionStatus';
import { useStreamStatusSubscriptions, useWebcastUpdateSubscriptions } from './streamSubscriptions';

/** The session as the service broadcasts it, kept current. A visitor gets none. */
export function useSessionWebcast(sessionId: string, isLoggedIn: boolean, locale: string) {
  const { eventId } = useEventContext();
  const { data, error, networkStatus, refetch, updateQuery } = useQuery(SESSION_DETAIL, {
    variables: { id: sessionId, locale, exhibitorTranslationsFlag: false },
    skip: !isLoggedIn,
    fetchPolicy: 'network-only',
  });
  const session = isLoggedIn ? data?.sessionDetail : undefined;
  const webcast = session?.webcast;
  const streamStatus = webcast?.player?.stream?.status;
  const { status: sessionStatus, isSessionEnded } = useSessionStatus({
    start: session?.start,
    end: session?.end,
  });

  const refetchData = () => void (isLoggedIn && fetchLogged(refetch));

  // Written into the answer, so that the next answer replaces it even when that is the same as the last.
  function setStreamStatus(status: string | null) {
    if (!session || !webcast?.player?.stream) return refetchData();
    const player = { ...webcast.player, stream: { ...webcast.player.stream, status } };
    updateQuery(() => ({ sessionDetail: { ...session, webcast: { ...webcast, player } } }));
  }

  const followed = { eventId, sessionId, refetchData };
  useStreamStatusSubscriptions({
    ...followed,
    streamStatus,
    sessionStatus,
    webcast,
    setStreamStatus,
    isLoggedIn,
  });
  useWebcastUpdateSubscriptions({ ...followed, skip: true });
  useRetryAfterFailure(error, refetch);
  useRefetchWhenMoved(sessionId, refetch, !isLoggedIn);

  const isFirstLoad = networkStatus === NetworkStatus.loading;
  return { session, streamStatus, sessionStatus, isSessionEnded, isFirstLoad, refetch };
}
