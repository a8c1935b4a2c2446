import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { injectTestId } from '../../testIds';
import { useThemedStyles } from '../../useThemedStyles';
import { ControlButton } from './ControlButton';
import { type ControlWrapper, getControlColor } from './controls';

const STEP_SECONDS = 10;
/** Presses that follow each other within this time are combined into one skip. */
const SKIP_DELAY_MS = 300;
const SLIDE = { distance: 75, duration: 300 };
const BOX = { width: 48, height: 48 };

export interface SkipProps {
  isPortrait: boolean;
  /** Skips this number of seconds, backwards if it is negative. */
  skipVideo: (delta: number) => void;
  controlWrapper: ControlWrapper;
}

export function VideoSkipButtonsContainer(props: SkipProps) {
  return (
    <View
      {...injectTestId('Video-Forward-Backward-Button-Container')}
      style={[styles.row, { width: props.isPortrait ? 140 : 216 }]}
    >
      <VideoSkipButton {...props} />
      <VideoSkipButton {...props} isForward />
    </View>
  );
}

function VideoSkipButton({
  isForward = false,
  isPortrait,
  skipVideo,
  controlWrapper,
}: SkipProps & { isForward?: boolean }) {
  const color = useThemedStyles(getControlColor);
  const [label, setLabel] = useState(String(STEP_SECONDS));
  const [offset] = useState(() => new Animated.Value(0));
  const burst = useRef<{ amount: number; timer: ReturnType<typeof setTimeout> }>(undefined);
  const latestSkip = useRef(skipVideo);
  latestSkip.current = skipVideo;
  useEffect(() => () => clearTimeout(burst.current?.timer), []);

  function skip(amount: number) {
    const direction = isForward ? 1 : -1;
    burst.current = undefined;
    latestSkip.current(amount * direction);
    setLabel(`${isForward ? '+' : '-'}${amount}`);
    Animated.timing(offset, {
      toValue: SLIDE.distance * direction,
      duration: SLIDE.duration,
      ...NATIVE_DRIVER,
    }).start(() => {
      offset.setValue(0);
      setLabel(String(STEP_SECONDS));
    });
  }

  function press() {
    clearTimeout(burst.current?.timer);
    const amount = (burst.current?.amount ?? 0) + STEP_SECONDS;
    burst.current = { amount, timer: setTimeout(() => skip(amount), SKIP_DELAY_MS) };
    setLabel(String(amount));
  }

  const name = isForward ? 'VideoSkipForward' : 'VideoSkipBackward';
  return (
    <View>
      <Animated.Text
        aria-hidden
        style={[styles.label, { color, fontSize: isPortrait ? 15 : 20, transform: [{ translateX: offset }] }]}
      >
        {label}
      </Animated.Text>
      <ControlButton
        iconName={isForward ? 'video_forward' : 'video_backward'}
        labelKey={`SessionVideo-PlayerControls-${name}-Accessibility`}
        testID={`SessionVideo-PlayerControls-${name}-Button`}
        box={BOX}
        iconSize={isPortrait ? 28 : 40}
        onPress={() => controlWrapper(press)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: '50%',
    marginTop: -30,
    height: BOX.height,
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  label: { position: 'absolute', bottom: BOX.height - 6, width: BOX.width, textAlign: 'center' },
});
