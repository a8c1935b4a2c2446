import type { AnimationObject } from 'lottie-react-native';
import type { Animated, ViewProps } from 'react-native';

/** In the Lottie JSON format. */
export type VectorAnimationData = AnimationObject;

export interface VectorAnimationProps extends ViewProps {
  animation: VectorAnimationData;
  /** 0 is the first frame, 1 the last. */
  progress: Animated.Value;
  resizeMode?: 'contain' | 'cover';
  /** Told only in the browser, where playing takes the main thread. */
  onVisibilityChange?: (isVisible: boolean) => void;
}
