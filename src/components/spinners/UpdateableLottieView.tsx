import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { VectorAnimation } from '@/platform/views/VectorAnimation';
import type { VectorAnimationData } from '@/platform/views/VectorAnimationProps';
import { resolveTestId } from '../testIds';

interface Props {
  animation: {
    json: VectorAnimationData;
    /** Of a cycle, in milliseconds. */
    duration: number;
  };
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** Plays an animation over and over, from its start again when it changes. */
export function UpdateableLottieView({ animation, style, testID, accessibilityLabel }: Props) {
  const { json, duration } = animation;
  const [progress] = useState(() => new Animated.Value(0));
  // The spinner at a long list's end is seldom in sight.
  const [isInSight, setIsInSight] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another animation starts at its beginning
  useEffect(() => {
    if (!isInSight) return;
    progress.setValue(0);
    const cycle = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      ...NATIVE_DRIVER,
    });
    const loop = Animated.loop(cycle);
    loop.start();
    return () => loop.stop();
  }, [progress, json, duration, isInSight]);

  return (
    <VectorAnimation
      animation={json}
      progress={progress}
      onVisibilityChange={setIsInSight}
      style={style}
      {...(accessibilityLabel && {
        accessible: true,
        role: 'progressbar',
        accessibilityLabel,
      })}
      {...resolveTestId({ testID })}
    />
  );
}
