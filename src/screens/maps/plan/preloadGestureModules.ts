import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Reanimated, { useAnimatedReaction, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { ResumableZoom, useTransformationState } from 'react-native-zoom-toolkit';

/**
 * Loads the modules that a floor plan needs for zooming and panning. With Metro's `inlineRequires`, a module runs only
 * when one of its exports is first used, so naming them here is enough.
 */
export const preloadGestureModules = () => [
  Gesture,
  GestureDetector,
  Reanimated.View,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  ResumableZoom,
  useTransformationState,
];
