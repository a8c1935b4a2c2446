import { ON_UPDATE_WEBCAST_CONFIG } from '@/graphql/operations/webcasts';
import { useRecoverableSubscription } from '@/shared/subscriptions/useRecoverableSubscription';
import { useLiveStatusSubscription } from '@/shared/webcasts/useLiveStatusSubscription';
import type { Webcast } from '@/shared/webcasts/webcast';
import { canGoOnAir, isLiveWebcast, type StreamStatuses } from './streamStatus';

interface Session {
  eventId: string;
  sessionId: string;
  refetchData: () => void;
}

interface StatusOptions extends Session, StreamStatuses {
  webcast?: Webcast | null;
  setStreamStatus: (status: string | null) => void;
  isLoggedIn: boolean;
  /** Whether the stream has been live since the session began. */
  hasStreamed: boolean;
}

/** Subscribes to the status of a session's stream for as long as it may go live. */
export function useStreamStatusSubscriptions(options: StatusOptions): void {
  const { eventId, sessionId, webcast, setStreamStatus, refetchData, isLoggedIn, hasStreamed } = options;
  useLiveStatusSubscription({
    variables: { eventId, sessionId },
    skip: !isLoggedIn || !sessionId || !canGoOnAir(options, hasStreamed) || !isLiveWebcast(webcast),
    onStatus: ({ streamStatus }) => setStreamStatus(streamStatus),
    onGiveUp: refetchData,
    onRecovered: refetchData,
  });
}

/** Subscribes to the organiser's changes to a session's webcast. */
export function useWebcastUpdateSubscriptions({
  eventId,
  sessionId,
  refetchData,
  skip,
}: Session & { skip: boolean }): void {
  const refetch = () => void refetchData();
  const request = { query: ON_UPDATE_WEBCAST_CONFIG, variables: { eventId, sessionId } };
  useRecoverableSubscription(request, skip, true, refetch, refetch, refetch);
}
