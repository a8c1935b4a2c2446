import { useQuery } from '@/graphql/client';
import { GET_SESSION_LIVE_VIEWER_COUNT } from '@/graphql/operations/webcasts';

/** Returns the number of a stream's viewers. Requested every minute while `isWanted` is true. */
export function useLiveViewerCount(sessionId: string, isWanted: boolean) {
  const { data } = useQuery(GET_SESSION_LIVE_VIEWER_COUNT, {
    variables: { sessionId },
    fetchPolicy: 'no-cache',
    pollInterval: 60_000,
    notifyOnNetworkStatusChange: false,
    skip: !isWanted,
  });
  return data?.getSessionLiveViewerCount?.liveViewers;
}
