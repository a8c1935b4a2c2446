import { NetworkStatus } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { SOURCE, WEBCAST_FORMAT } from '@/components/video/videoConstants';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ME_QUERY } from '@/graphql/operations/users';
import { GENERATE_WEBCAST_SIGNATURE_V2, PUBLISH_ENCOUNTER } from '@/graphql/operations/webcasts';
import type { VariablesOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { getViewType } from '@/shared/webcasts/sessionStatus';
import { determineVendor } from '@/shared/webcasts/webcast';
import { canWatchNow, isStreamOver } from './streamStatus';
import { UserActivityHeartbeat } from './UserActivityHeartbeat';
import { useSessionWebcast } from './useSessionWebcast';

const logger = new Logger('useSessionVideos');

type VideoFactId =
  | 'Watch Now Button Clicked'
  | 'event_app_join_virtual_session'
  | 'Switched To Portrait Mode'
  | 'Switched To Landscape Mode';

export type SessionVideos = ReturnType<typeof useSessionVideos>;
export type StreamDetails = SessionVideos['streamDetails'];

/** Returns everything that a session's page needs to offer, play and track its live stream. */
export function useSessionVideos(sessionId: string, isLoggedIn: boolean, locale: string) {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const { attendeeId = null } = useUserInfo();
  const meQuery = useQuery(ME_QUERY, { variables: { locale }, skip: !isLoggedIn });
  const { session, streamStatus, sessionStatus, isSessionEnded, hasStreamed, ...query } = useSessionWebcast(
    sessionId,
    isLoggedIn,
    locale,
  );
  const webcast = session?.webcast;
  const vendor = determineVendor(webcast);

  const [playbackLoading, setPlaybackLoading] = useState(false);
  const [playbackError, setPlaybackError] = useState(false);
  const [showVirtualRoom, setShowVirtualRoom] = useState(false);
  const [token, setToken] = useState<string>();
  const { setVideoActivity } = UserActivityHeartbeat();

  // Clears the playback error when the stream's status changes.
  const [lastStatus, setLastStatus] = useState(streamStatus);
  if (streamStatus !== lastStatus) {
    setLastStatus(streamStatus);
    setPlaybackError(false);
  }

  // An open player stays when the stream ends, so that it can say so.
  const isOffered = canWatchNow(session, sessionStatus);
  const [showWatchNowSession, setShowWatchNowSession] = useState(isOffered);
  const isHeld = isLoggedIn && (showVirtualRoom || isStreamOver({ streamStatus, sessionStatus }));
  if (!isHeld && showWatchNowSession !== isOffered) setShowWatchNowSession(isOffered);

  const tokens = useRef({ requested: 0, held: 0 }).current;
  const fetchAndSetToken = useCallback(async () => {
    const request = ++tokens.requested;
    try {
      const { data } = await client.mutate({
        mutation: GENERATE_WEBCAST_SIGNATURE_V2,
        variables: { sessionId },
      });
      const signature = data?.generateWebcastSignatureV2?.signature;
      // Ignores tokens that are older than the current one, since responses may arrive out of order, and every new
      // token restarts the player.
      if (!signature || request < tokens.held) return;
      tokens.held = request;
      setToken(signature);
    } catch (error) {
      logger.warn('Could not get the playback token', error);
      // With an earlier token, the player finds out by itself whether it still works.
      if (!tokens.held) setPlaybackError(true);
    }
  }, [client, sessionId, tokens]);

  const publishEncounter = ({ variables }: { variables: VariablesOf<typeof PUBLISH_ENCOUNTER> }) =>
    client.mutate({ mutation: PUBLISH_ENCOUNTER, variables });

  async function refetchStreamingDetails() {
    if (!isLoggedIn) return;
    setPlaybackError(false);
    const { data } = await query.refetch();
    // Checks the new response, since attendees who have only just enrolled need the token before the player starts.
    if (data?.sessionDetail?.enrolled && data.sessionDetail.webcast) await fetchAndSetToken();
  }

  useRetryAfterFailure(showVirtualRoom && playbackError, refetchStreamingDetails);

  function trackSessionVideos(id: VideoFactId, orientation?: string) {
    if (webcast?.format === WEBCAST_FORMAT.PRE_RECORDED) return;
    const me = meQuery.data?.me;
    const fact = {
      id,
      sessionId,
      attendeeId,
      viewType: getViewType(sessionStatus),
      provider: vendor ?? null,
      source: SOURCE.EMBEDDED,
      orientation: orientation ?? null,
      eventType: me?.event?.format ?? null,
      isVirtualRegType: me?.virtual ?? null,
    };
    track(fact, eventId);
  }

  async function onPressWatchNow(isInSchedule: boolean, hideEnrollment: boolean, addSession: () => unknown) {
    setPlaybackLoading(true);
    setPlaybackError(false);
    try {
      if (!isInSchedule && !hideEnrollment) await addSession();
      await refetchStreamingDetails();
    } catch (error) {
      setPlaybackError(true);
      logger.error(`Failed while starting the streaming for sessionId: ${sessionId} with error : ${error}`);
    }
    setShowVirtualRoom(true);
    setPlaybackLoading(false);
    trackSessionVideos('Watch Now Button Clicked');
  }

  return {
    streamDetails: {
      streamStatus,
      sessionStatus,
      isSessionEnded,
      hasStreamed,
      vendor,
      webcastFormat: webcast?.format,
      contentUrl: webcast?.player?.videoUrl,
      token,
      fetchAndSetToken,
      showWatchNowSession,
      setShowWatchNowSession,
      showVirtualRoom,
      setShowVirtualRoom,
      playbackLoading,
      playbackError,
      setPlaybackError,
      publishEncounter,
      setVideoActivity,
    },
    /** Whether the data is loading for the first time. During a refresh, the page stays as it is. */
    loading:
      isLoggedIn && (query.isFirstLoad || (meQuery.networkStatus === NetworkStatus.loading && !meQuery.data)),
    refetchStreamingDetails,
    onPressWatchNow,
    trackSessionVideos,
  };
}
