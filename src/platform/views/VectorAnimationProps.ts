import type { AnimationObject } from 'lottie-react-native';
import type { Animated, ViewProps } from 'react-native';

/** Animation in the JSON format of Lottie. */
export type VectorAnimationData = AnimationObject;

export interface VectorAnimationProps extends ViewProps {
  animation: VectorAnimationData;
  /** 0 is the first frame, 1 the last. */
  progress: Animated.Value;
  resizeMode?: 'contain' | 'cover';
  /**
   * Called in browsers when the animation enters or leaves the visible area. There, a running animation takes time of
   * the main thread, so callers can stop it.
   */
  onVisibilityChange?: (isVisible: boolean) => void;
}
