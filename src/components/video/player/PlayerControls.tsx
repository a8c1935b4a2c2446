import { StyleSheet, View } from 'react-native';
import { isPortraitOrUnknown } from '../playbackTime';
import { ControlBar, type ControlBarProps } from './ControlBar';
import { ControlButton } from './ControlButton';
import { CONTROLS_BACKDROP } from './controls';
import { type SkipProps, VideoSkipButtonsContainer } from './VideoSkipButtons';

interface CloseProps {
  testId: string;
  onClose: () => void;
  hasBackdrop?: boolean;
}

export function PlayerCloseButton({ testId, onClose, hasBackdrop = true }: CloseProps) {
  return (
    <View style={[styles.corner, hasBackdrop && styles.backdrop]}>
      <ControlButton
        iconName="close_small"
        labelKey="SessionVideo-PlayerControls-CrossIcon-Accessibility"
        testID={`${testId}-CrossButton`}
        box={{ width: 40, height: 30 }}
        iconSize={14}
        onPress={onClose}
      />
    </View>
  );
}

type Props = ControlBarProps & Omit<SkipProps, 'isPortrait'> & { testId: string; onClose: () => void };

/** All controls that lie over a video. */
export function PlayerControls({ onClose, skipVideo, controlWrapper, ...bar }: Props) {
  const isPortrait = isPortraitOrUnknown(bar.orientation);
  return (
    <>
      {isPortrait && (
        <PlayerCloseButton
          testId={bar.testId}
          onClose={onClose}
          hasBackdrop={!bar.showProgressBarAndDuration}
        />
      )}
      {bar.showProgressBarAndDuration && (
        <VideoSkipButtonsContainer
          isPortrait={isPortrait}
          skipVideo={skipVideo}
          controlWrapper={controlWrapper}
        />
      )}
      <ControlBar {...bar} />
    </>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, left: 0 },
  backdrop: { backgroundColor: CONTROLS_BACKDROP },
});
