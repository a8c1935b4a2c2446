import LottieView from 'lottie-react-native';
import { Animated } from 'react-native';
import type { VectorAnimationProps } from './vectorAnimationProps';

const AnimatedLottieView = Animated.createAnimatedComponent(LottieView);

/** Draws the animation as it looks at the given progress. */
export function VectorAnimation({ animation, onSightChange: _, ...others }: VectorAnimationProps) {
  return <AnimatedLottieView source={animation} {...others} />;
}
