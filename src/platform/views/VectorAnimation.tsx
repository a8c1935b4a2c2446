import LottieView from 'lottie-react-native';
import { Animated } from 'react-native';
import type { VectorAnimationProps } from './VectorAnimationProps';

const AnimatedLottieView = Animated.createAnimatedComponent(LottieView);

/** Renders the frame of the animation at the given progress. */
export function VectorAnimation({ animation, onVisibilityChange: _, ...others }: VectorAnimationProps) {
  return <AnimatedLottieView source={animation} {...others} />;
}
