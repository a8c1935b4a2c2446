import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Reanimated, { useAnimatedReaction, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { ResumableZoom, useTransformationState } from 'react-native-zoom-toolkit';

/** A module runs when something of it is first named. So this runs ahead what a plan takes to be pinched and panned. */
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
