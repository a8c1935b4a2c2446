import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/views/nativeDriver';
import { VectorAnimation } from '@/platform/views/VectorAnimation';
import type { VectorAnimationData } from '@/platform/views/VectorAnimationProps';
import { resolveTestId } from '../testIds';

interface Props {
  animation: {
    json: VectorAnimationData;
    /** Duration of one cycle, in milliseconds. */
    duration: number;
  };
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** Plays a Lottie animation in a loop. If `animation` changes, the new one starts from its beginning. */
export function UpdateableLottieView({ animation, style, testID, accessibilityLabel }: Props) {
  const { json, duration } = animation;
  const [progress] = useState(() => new Animated.Value(0));
  // The animation pauses while it isn't visible, such as the spinner at the end of a long list.
  const [isInSight, setIsInSight] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `json` makes another animation start from its beginning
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
