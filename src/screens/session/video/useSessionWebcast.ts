import { NetworkStatus } from '@apollo/client';
import { useEffect, useEffectEvent, useState } from 'react';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { SESSION_DETAIL } from '@/graphql/operations/webcasts';
import type { ResultOf } from '@/services/gql';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useRefetchWhenSessionMoves } from '@/shared/sessions/useRefetchWhenSessionMoves';
import { useSessionStatus } from '@/shared/webcasts/useSessionStatus';
import { hasBeenOnAir } from './streamStatus';
import { useStreamStatusSubscriptions, useWebcastUpdateSubscriptions } from './streamSubscriptions';

type BroadcastSession = NonNullable<ResultOf<typeof SESSION_DETAIL>['sessionDetail']>;

function withStreamStatus(session: BroadcastSession, status: string | null): BroadcastSession {
  const { webcast } = session;
  if (!webcast?.player?.stream) return session;
  const player = { ...webcast.player, stream: { ...webcast.player.stream, status } };
  return { ...session, webcast: { ...webcast, player } };
}

/**
 * Returns the service's data about the session's stream, and keeps it up to date. Users who aren't logged in get none.
 */
export function useSessionWebcast(sessionId: string, isLoggedIn: boolean, locale: string) {
  const { eventId } = useEventContext();
  const { data, error, loading, networkStatus, refetch, updateQuery } = useQuery(SESSION_DETAIL, {
    variables: { id: sessionId, locale, exhibitorTranslationsFlag: false },
    skip: !isLoggedIn,
    fetchPolicy: 'network-only',
    notifyOnNetworkStatusChange: true,
  });
  /** The stream status that was pushed since the last response. A response that is still on its way may be older. */
  const [pushed, setPushed] = useState<{ streamStatus: string | null }>();
  const fetched = isLoggedIn ? data?.sessionDetail : undefined;
  const session = fetched && pushed ? withStreamStatus(fetched, pushed.streamStatus) : fetched;
  const webcast = session?.webcast;
  const streamStatus = webcast?.player?.stream?.status;
  const { status: sessionStatus, isSessionEnded } = useSessionStatus({
    start: session?.start,
    end: session?.end,
  });
  const [wasOnAir, setWasOnAir] = useState(false);
  const hasStreamed = hasBeenOnAir({ streamStatus, sessionStatus }, wasOnAir);
  if (hasStreamed !== wasOnAir) setWasOnAir(hasStreamed);

  const refetchData = () => void (isLoggedIn && tryFetch(refetch));

  // Writes the pushed status into the query's data, so that the next response replaces it even if it equals the
  // previous response.
  const storePushed = useEffectEvent(() => {
    if (session) updateQuery(() => ({ sessionDetail: session }));
    setPushed(undefined);
  });
  useEffect(() => {
    if (pushed && !loading) storePushed();
  }, [pushed, loading]);

  const setStreamStatus = (streamStatus: string | null) =>
    webcast?.player?.stream ? setPushed({ streamStatus }) : refetchData();

  const followed = { eventId, sessionId, refetchData };
  useStreamStatusSubscriptions({
    ...followed,
    streamStatus,
    sessionStatus,
    webcast,
    setStreamStatus,
    isLoggedIn,
    hasStreamed,
  });
  useWebcastUpdateSubscriptions({ ...followed, skip: true });
  useRetryAfterFailure(error, refetch);
  useRefetchWhenSessionMoves(sessionId, refetch, !isLoggedIn);

  const isFirstLoad = networkStatus === NetworkStatus.loading;
  return { session, streamStatus, sessionStatus, isSessionEnded, hasStreamed, isFirstLoad, refetch };
}
