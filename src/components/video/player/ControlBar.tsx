import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { injectTestId } from '../../testIds';
import { formatTime, isPortraitOrUnknown, type Orientation } from '../playbackTime';
import { ControlButton } from './ControlButton';
import { CONTROLS_BACKDROP, getControlColor, type Seeking } from './controls';
import { ProgressBar } from './ProgressBar';

export interface ControlBarProps extends Seeking {
  isPaused: boolean;
  onPlayPause: (isPaused: boolean) => void;
  isMuted: boolean;
  onMuteUnmute: (isMuted: boolean) => void;
  orientation: Orientation;
  onOrientationChange: () => void;
  currentPlayTime: number;
  videoDuration: number;
  showProgressBarAndDuration: boolean;
  isGestureEnabled: boolean;
  testId?: string;
}

const CONTROLS = {
  playButton: { iconName: 'play', labelKey: 'SessionVideo-ControlBar-PlayIcon-Accessibility' },
  pauseButton: { iconName: 'pause', labelKey: 'SessionVideo-ControlBar-PauseIcon-Accessibility' },
  unMuteButton: { iconName: 'unmute', labelKey: 'SessionVideo-ControlBar-mutedIcon-Accessibility' },
  muteButton: { iconName: 'mute', labelKey: 'SessionVideo-ControlBar-SpeakerIcon-Accessibility' },
  'fullScreen-Button': {
    iconName: 'full_screen',
    labelKey: 'SessionVideo-ControlBar-FullScreenIcon-Accessibility',
  },
  'exitFullScreen-Button': {
    iconName: 'exit_full_screen',
    labelKey: 'SessionVideo-ControlBar-ExitFullScreenIcon-Accessibility',
  },
} as const;

export function ControlBar({
  isPaused,
  onPlayPause,
  isMuted,
  onMuteUnmute,
  orientation,
  onOrientationChange,
  currentPlayTime,
  videoDuration,
  showProgressBarAndDuration,
  testId = 'amazon-ivs-video-player-ControlBar',
  ...seeking
}: ControlBarProps) {
  const { theme } = useContext(ThemeContext);
  const isPortrait = isPortraitOrUnknown(orientation);
  const control = (name: keyof typeof CONTROLS, onPress: () => void) => (
    <ControlButton {...CONTROLS[name]} testID={`${testId}-${name}`} onPress={onPress} />
  );
  return (
    <View
      {...injectTestId(testId)}
      style={[
        styles.bar,
        !showProgressBarAndDuration && styles.backdrop,
        { paddingHorizontal: isPortrait ? 8 : 56 },
      ]}
    >
      {!isPortrait && showProgressBarAndDuration && (
        <ProgressBar
          {...seeking}
          position={currentPlayTime}
          duration={videoDuration}
          color={theme.colors.action}
          showHolder
        />
      )}
      <View style={styles.row}>
        {control(isPaused ? 'playButton' : 'pauseButton', () => onPlayPause(!isPaused))}
        {control(isMuted ? 'unMuteButton' : 'muteButton', () => onMuteUnmute(!isMuted))}
        <View style={styles.middle}>
          {showProgressBarAndDuration && (
            <Duration
              position={currentPlayTime}
              lengthOfVideo={videoDuration}
              color={getControlColor(theme)}
            />
          )}
        </View>
        {control(isPortrait ? 'fullScreen-Button' : 'exitFullScreen-Button', onOrientationChange)}
      </View>
    </View>
  );
}

function Duration({
  position,
  lengthOfVideo,
  color,
}: {
  position: number;
  lengthOfVideo: number;
  color: string;
}) {
  const { text } = useContext(ThemeContext).theme;
  return (
    <View {...injectTestId('Video-Duration')}>
      <Text {...injectTestId('Video-Duration-Text')} style={[text.caption1, { color }]}>
        {`${formatTime(position)} / ${formatTime(lengthOfVideo)}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  backdrop: { backgroundColor: CONTROLS_BACKDROP },
  row: { height: 44, flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, paddingHorizontal: 8 },
});
