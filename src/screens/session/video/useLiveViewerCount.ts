import { useQuery } from '@/graphql/client';
import { GET_SESSION_LIVE_VIEWER_COUNT } from '@/graphql/operations/webcasts';

/** How many watch a stream, asked every minute while that is wanted. */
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
