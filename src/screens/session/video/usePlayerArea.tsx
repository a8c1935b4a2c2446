import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { isPortraitOrUnknown, type Orientation } from '@/components/video/playbackTime';
import {
  IVS_PLAYER_CONTAINER_HEIGHT,
  ORIENTATION_TYPE,
  STREAM_STATUS,
  WEBCAST_FORMAT,
} from '@/components/video/videoConstants';
import { useLocale } from '@/localization/LocaleContext';
import { IVSLiveStreamingContainer, type LiveStream } from './IVSLiveStreamingContainer';
import { PlayerFrame } from './PlayerFrame';
import { adjustStatusForLateStart, isStreamOver } from './streamStatus';
import { WatchSessionButton } from './WatchSessionButton';

/** The height of the player with the live bar. */
const LIVE_HEIGHT = 250;
/** The height of the check-in bar, without the safe area's bottom inset. */
const CHECK_IN_HEIGHT = 80;

export type PlayerArea = ReturnType<typeof usePlayerArea>;

interface PlayerAreaProps extends LiveStream {
  hideEnrollment: boolean;
  /** Whether the check-in bar is shown at the bottom of the page. */
  hasCheckInBelow: boolean;
  onPressWatchNow: () => void;
}

/** Returns the parts of a session's page that belong to its live stream. The page decides where to place them. */
export function usePlayerArea({
  hideEnrollment,
  hasCheckInBelow,
  onPressWatchNow,
  ...stream
}: PlayerAreaProps) {
  const { streamDetails, enrolled, trackSessionVideos } = stream;
  const { showWatchNowSession, showVirtualRoom, webcastFormat, fetchAndSetToken } = streamDetails;
  const [isPaused, setIsPaused] = useState(false);
  const [isMuted, setIsMuted] = useState(true);
  const [orientation, setOrientation] = useState<Orientation>('unknown');
  // Kept from the first render, since the inset changes when the screen rotates.
  const [safeAreaTop] = useState(useSafeAreaInsets().top);
  const isOnAir = streamDetails.streamStatus === STREAM_STATUS.PROCESSING;

  const needsToken = enrolled && showWatchNowSession && webcastFormat !== WEBCAST_FORMAT.PRE_RECORDED;
  useEffect(() => {
    if (needsToken) fetchAndSetToken();
  }, [needsToken, fetchAndSetToken]);

  function watch() {
    setIsPaused(false);
    onPressWatchNow();
  }

  function switchOrientation() {
    const isPortrait = isPortraitOrUnknown(orientation);
    setOrientation(isPortrait ? 'landscapeLeft' : 'portrait');
    if (isPortrait) trackSessionVideos('Switched To Landscape Mode', ORIENTATION_TYPE.LANDSCAPE);
    else trackSessionVideos('Switched To Portrait Mode', ORIENTATION_TYPE.PORTRAIT);
  }

  function close() {
    streamDetails.setShowVirtualRoom(false);
    setIsMuted(true);
    setOrientation('unknown');
    if (isStreamOver(streamDetails)) streamDetails.setShowWatchNowSession(false);
  }

  const isPlayerShown = showWatchNowSession && showVirtualRoom && enrolled;
  const isLive = isOnAir && !streamDetails.playbackError;
  const isWatchOffered = showWatchNowSession && (enrolled ? !showVirtualRoom : !hideEnrollment);
  return {
    isPlayerShown,
    player: isPlayerShown && (
      <PlayerFrame
        isFullScreen={!isPortraitOrUnknown(orientation)}
        onLeaveFullScreen={switchOrientation}
        safeAreaTop={safeAreaTop}
        height={isLive ? LIVE_HEIGHT : IVS_PLAYER_CONTAINER_HEIGHT}
      >
        <IVSLiveStreamingContainer
          {...stream}
          streamDetails={{
            ...streamDetails,
            sessionStatus: adjustStatusForLateStart(streamDetails, streamDetails.hasStreamed),
          }}
          isPaused={isPaused}
          onPlayPause={setIsPaused}
          isMuted={isMuted}
          onMuteUnMute={setIsMuted}
          orientation={orientation}
          setOrientation={switchOrientation}
          onClose={close}
        />
      </PlayerFrame>
    ),
    watchButton: isWatchOffered && (
      <WatchSessionButton
        testId="SessionVideos-SessionDetails-WatchNowButton"
        loading={streamDetails.playbackLoading}
        onPress={watch}
      />
    ),
    muteSnackbar: isPlayerShown && isLive && isMuted && (
      <MuteSnackbar hasCheckInBelow={hasCheckInBelow} onUnmute={() => setIsMuted(false)} />
    ),
  };
}

function MuteSnackbar({ hasCheckInBelow, onUnmute }: { hasCheckInBelow: boolean; onUnmute: () => void }) {
  const { translate } = useLocale();
  const [isVisible, setIsVisible] = useState(true);
  const inset = useSafeAreaInsets().bottom;
  return (
    <Snackbar
      visible={isVisible}
      onDismiss={() => setIsVisible(false)}
      title={translate('Mute-Toast-Title')}
      duration="medium"
      verticalOffset={hasCheckInBelow ? CHECK_IN_HEIGHT + inset : undefined}
      testID="SessionDetail-mute-toast"
      action={{
        label: translate('Unmute-Toast-Label'),
        onPress: onUnmute,
        testID: 'SessionDetail-mute-toast-unmute-button',
      }}
    />
  );
}
