/*
 * Shows a video cover that turns into a player, and a bar for a live session. Recording holds the
 * playback state itself and passes it to the player as props, while the player reports changes
 * through callbacks. Opening and closing only switches between the two views.
 */
import { useState } from 'react';
import { OnDemandVideoCover } from '@/components/video/OnDemandVideoCover';
import { IVSPlayer } from '@/components/video/player/IVSPlayer';
import { SessionLiveBar } from '@/components/video/SessionLiveBar';
import { buildSettings } from '@/platform/shell/buildSettings';
import { Logger } from '@/services/logging/logger';
import { getSandboxUrl } from '@/services/settings/serviceUrls';
import type { Examples } from '../example';
import { sampleScenery } from '../samplePhotos';

const DURATION_SECONDS = 30;

const logger = new Logger('Gallery');

/** Cover of a recording. Its button starts the sandbox's sample video. */
function Recording() {
  // All hooks run before the early return below, because React needs the same hooks in the same
  // order in each render. The state outlives the player, so after closing and opening again the
  // player gets the last time and pause setting.
  const [isOpen, setIsOpen] = useState(false);
  const [isPaused, setIsPaused] = useState(false);
  const [isMuted, setIsMuted] = useState(true);
  const [isBuffering, setIsBuffering] = useState(false);
  // Both onProgress and setCurrentPlayTime write this, so the player has a single position to
  // show.
  const [time, setTime] = useState(0);
  const close = () => setIsOpen(false);

  if (!isOpen) {
    return (
      <OnDemandVideoCover
        videoThumbnailUrl={sampleScenery(200)}
        videoDuration={DURATION_SECONDS}
        onPrimaryButtonPress={() => setIsOpen(true)}
        onSecondaryButtonPress={close}
      />
    );
  }
  return (
    <IVSPlayer
      streamUrl={`${getSandboxUrl(buildSettings)}/streams/recording.m3u8`}
      isPaused={isPaused}
      onPlayPause={setIsPaused}
      isMuted={isMuted}
      onMuteUnMute={setIsMuted}
      orientation="portrait"
      onOrientationChange={() => undefined}
      buffering={isBuffering}
      onPlayerStateChange={(state) => setIsBuffering(state === 'Buffering')}
      onProgress={setTime}
      onError={(error) => logger.warn('The recording does not play', error)}
      onClose={close}
      showProgressBarAndDuration
      videoDuration={DURATION_SECONDS}
      currentPlayTime={time}
      setCurrentPlayTime={setTime}
    />
  );
}

export const video: Examples = {
  Recording,
  'Live bar': () => <SessionLiveBar liveViewers={128} showLiveViewerCount />,
};
