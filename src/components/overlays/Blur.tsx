import { type BlurTint, BlurView, type BlurViewProps } from 'expo-blur';
import { type RefObject, useEffect, useReducer, useState } from 'react';
import type { HostInstance } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useAppState } from '../device/useAppState';
import { useScreenFocus } from '../navigationHooks';

/** The view that an overlay blurs behind itself. */
export interface BlurredView {
  /** The view's native tag. */
  blurredViewId?: number;
  blurredViewRef?: RefObject<HostInstance | null>;
}

interface Props extends BlurredView, Omit<BlurViewProps, 'tint' | 'intensity' | 'blurTarget' | 'blurMethod'> {
  blurType?: BlurTint;
  /** Strength of the blur, in points. */
  blurAmount?: number;
  /** Whether to blur without a `blurredViewId` or `blurredViewRef`. */
  noRefMode?: boolean;
}

/** Factor from points to expo-blur's `intensity`, which is in percent. */
const INTENSITY_PER_POINT = 5;

/**
 * Blurs the content behind the component. On Android it only tints the content, since expo-blur 57 can blur nothing but
 * a `BlurTargetView` there.
 */
export function Blur({
  blurredViewId,
  blurredViewRef,
  blurType = 'light',
  blurAmount = operatingSystem === 'android' ? 1 : 5,
  noRefMode = false,
  ...others
}: Props) {
  // If the blurred view mounts together with its overlay, its ref is set only after the first render. So the component
  // renders once more.
  const [, setIsShown] = useState(false);
  useEffect(() => setIsShown(true), []);
  // On iOS, expo-blur 57 draws a weak blur by pausing an animation to the full one. iOS completes the animation when
  // the user leaves the app or the screen, so each return needs a new view.
  const [returns, countReturn] = useReducer((count: number) => count + 1, 0);
  useAppState({ didBecomeActive: countReturn });
  useScreenFocus(countReturn);
  const hasView = blurredViewId !== undefined || Boolean(blurredViewRef?.current);
  if (!hasView && !noRefMode) return null;
  return <BlurView key={returns} {...others} tint={blurType} intensity={blurAmount * INTENSITY_PER_POINT} />;
}
