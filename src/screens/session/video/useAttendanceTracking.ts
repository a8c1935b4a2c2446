import { useEffect, useRef } from 'react';
import { useInterval } from '@/components/useInterval';
import {
  ATTENDANCE_TRACKING_VENDORS,
  ENCOUNTER_MODE,
  VIDEO_ACTIVITY_FREQUENCY,
} from '@/components/video/videoConstants';
import type { PlaybackState } from '@/platform/content/VideoPlayerProps';
import { Logger } from '@/services/logging/logger';
import type { StreamDetails } from './useSessionVideos';

const logger = new Logger('IVSLiveStreamingContainer');

/**
 * Reports to the service that the attendee is watching. Checks the attendee out when the player unmounts, so that no
 * check-in stays open.
 */
export function useAttendanceTracking(
  sessionId: string,
  { vendor, publishEncounter, setVideoActivity }: StreamDetails,
) {
  const isTracked = ATTENDANCE_TRACKING_VENDORS.has(vendor ?? '');
  const watching = useRef({ isPlaying: false, isCheckedIn: false, seconds: 0 }).current;

  function publish(mode: keyof typeof ENCOUNTER_MODE) {
    if (!isTracked) return;
    watching.isCheckedIn = mode === ENCOUNTER_MODE.CHECKIN;
    publishEncounter({ variables: { session: sessionId, relative: watching.seconds, mode } }).catch((error) =>
      logger.warn(`Could not publish the encounter ${mode}`, error),
    );
  }

  function checkOut() {
    setVideoActivity(null);
    if (watching.isCheckedIn) publish(ENCOUNTER_MODE.CHECKOUT);
  }
  const latestCheckOut = useRef(checkOut);
  latestCheckOut.current = checkOut;
  useEffect(() => () => latestCheckOut.current(), []);

  useInterval(() => {
    const activity = { entity: 'session', entityId: sessionId, elapsedPlayTimeSeconds: watching.seconds };
    setVideoActivity(isTracked && watching.isPlaying ? activity : null);
  }, VIDEO_ACTIVITY_FREQUENCY);

  return {
    onProgress(seconds: number) {
      watching.seconds = Math.floor(seconds);
    },
    onStateChange(state: PlaybackState) {
      watching.isPlaying = state === 'Playing';
      if (state === 'Playing') publish(ENCOUNTER_MODE.CHECKIN);
      if (state === 'Idle') checkOut();
    },
  };
}
