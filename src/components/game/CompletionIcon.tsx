import { useContext, useEffect, useState } from 'react';
import { Animated, type ColorValue, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { ThemeContext } from '@/theme';

const ANIMATION_DELAY_MS = 650;
const ANIMATION_DURATION_MS = 900;

/** The ring closes during these frames. During the remaining ones, the ring is filled and its check mark appears. */
const RING_FRAMES = 30;
const ALL_FRAMES = 40;

const SIZE = 24;
const MIDDLE = SIZE / 2;

/**
 * Each half of the ring is an arc that rotates into a clipped view. Phones can animate a rotation without JavaScript.
 */
const HALVES = {
  right: { left: MIDDLE, frames: [0, RING_FRAMES / 2], arc: 'M12 22.5a10.5 10.5 0 0 1 0-21' },
  left: { left: 0, frames: [RING_FRAMES / 2, RING_FRAMES], arc: 'M12 1.5a10.5 10.5 0 0 1 0 21' },
};

const ring = { strokeWidth: 3, fill: 'none' };

const getLastFrame = (fraction: number) =>
  fraction === 1 ? ALL_FRAMES : RING_FRAMES * Math.min(Math.max(fraction, 0), 1);

interface PartProps {
  frame: Animated.Value;
  color: ColorValue;
}

function HalfRing({ frame, color, side }: PartProps & { side: keyof typeof HALVES }) {
  const { left, frames, arc } = HALVES[side];
  const rotate = frame.interpolate({
    inputRange: frames,
    outputRange: ['0deg', '180deg'],
    extrapolate: 'clamp',
  });
  return (
    <View style={[styles.window, { left }]}>
      <Animated.View style={[styles.layer, { left: -left, transform: [{ rotate }] }]}>
        <Svg width={SIZE} height={SIZE}>
          <Path {...ring} d={arc} stroke={color} />
        </Svg>
      </Animated.View>
    </View>
  );
}

function CheckMark({ frame, color, markColor }: PartProps & { markColor: ColorValue }) {
  const opacity = frame.interpolate({
    inputRange: [RING_FRAMES, ALL_FRAMES],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.layer, { opacity }]}>
      <Svg width={SIZE} height={SIZE}>
        <Circle cx={MIDDLE} cy={MIDDLE} r={MIDDLE} fill={color} />
        <Path
          d="M7 12.5l3.3 3.3L17 9"
          fill="none"
          stroke={markColor}
          strokeWidth={2.2}
          strokeLinecap="round"
        />
      </Svg>
    </Animated.View>
  );
}

function Progress({ lastFrame }: { lastFrame: number }) {
  const { gameStats, onDark } = useContext(ThemeContext).theme.colors.platform;
  const [frame] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.timing(frame, {
      ...NATIVE_DRIVER,
      toValue: lastFrame,
      delay: ANIMATION_DELAY_MS,
      duration: ANIMATION_DURATION_MS,
    });
    run.start();
    return run.stop;
  }, [frame, lastFrame]);
  return (
    <>
      <HalfRing frame={frame} color={gameStats} side="right" />
      <HalfRing frame={frame} color={gameStats} side="left" />
      {lastFrame === ALL_FRAMES && <CheckMark frame={frame} color={gameStats} markColor={onDark} />}
    </>
  );
}

/** A ring that closes as far as the goal is completed. Its animation starts after the transition of the screen. */
export function CompletionIcon({ fractionComplete = 0 }: { fractionComplete?: number }) {
  const { onLight } = useContext(ThemeContext).theme.colors.platform;
  return (
    <View style={styles.icon}>
      <Svg width={SIZE} height={SIZE}>
        <Circle {...ring} cx={MIDDLE} cy={MIDDLE} r={10.5} stroke={onLight} strokeOpacity={0.15} />
      </Svg>
      {fractionComplete > 0 && <Progress lastFrame={getLastFrame(fractionComplete)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { width: SIZE, height: SIZE },
  window: { position: 'absolute', width: MIDDLE, height: SIZE, overflow: 'hidden' },
  layer: { position: 'absolute', width: SIZE, height: SIZE },
});
