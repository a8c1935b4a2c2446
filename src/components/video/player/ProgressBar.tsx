import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { injectTestId } from '../../testIds';
import { getCurrentPosition, getNewPosition } from '../playbackTime';
import { PAN_GESTURE_STATE } from '../videoConstants';
import type { Seeking } from './controls';

const HOLDER = 12;
const TRACK = 3;
const TOUCH_AREA = 30;

interface Props extends Seeking {
  position: number;
  duration: number;
  color: string;
  showHolder: boolean;
  isGestureEnabled: boolean;
}

/**
 * A progress bar that users can drag. During the drag, only the displayed time changes. The player seeks once, when the
 * finger lifts.
 */
export function ProgressBar({
  position,
  duration,
  color,
  showHolder,
  isGestureEnabled,
  seekTo,
  setCurrentPlayTime,
  setIsPlayerControlsVisible,
  isPanGestureInteractingRef: dragState,
}: Props) {
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width);
  const showControls = () => setIsPlayerControlsVisible({ value: true, action: 'user' });

  const drag = Gesture.Pan()
    .runOnJS(true)
    .minDistance(1)
    .enabled(isGestureEnabled)
    .onStart(() => {
      dragState.current = PAN_GESTURE_STATE.ACTIVE;
      showControls();
    })
    .onUpdate(({ x }) => setCurrentPlayTime(getNewPosition(x, duration, width)))
    .onEnd(({ x }) => {
      dragState.current = PAN_GESTURE_STATE.UPDATING;
      seekTo(getNewPosition(x, duration, width));
      showControls();
    });

  const played = `${Math.min(getCurrentPosition(position, duration), 100)}%` as const;
  return (
    <GestureDetector gesture={drag}>
      <View
        {...injectTestId('Progress-Bar')}
        collapsable={false}
        style={styles.touchArea}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={styles.track}>
          <View style={[styles.played, { width: played, backgroundColor: color }]}>
            {showHolder && <View style={[styles.holder, { backgroundColor: color }]} />}
          </View>
        </View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  touchArea: {
    height: TOUCH_AREA,
    marginVertical: (TRACK - TOUCH_AREA) / 2,
    justifyContent: 'center',
    zIndex: 1,
  },
  // The padding leaves space for the holder at the end of the track.
  track: { backgroundColor: 'rgba(166, 171, 177, 1)', paddingRight: HOLDER },
  played: { height: TRACK },
  holder: {
    position: 'absolute',
    top: (TRACK - HOLDER) / 2,
    right: -HOLDER,
    width: HOLDER,
    height: HOLDER,
    borderRadius: HOLDER / 2,
  },
});
