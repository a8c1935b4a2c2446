import { type BlurTint, BlurView, type BlurViewProps } from 'expo-blur';
import { type RefObject, useEffect, useState } from 'react';
import type { HostInstance } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** What an overlay shows blurred behind itself. */
export interface BlurredView {
  /** The native number of the view. */
  blurredViewId?: number;
  blurredViewRef?: RefObject<HostInstance | null>;
}

interface Props extends BlurredView, Omit<BlurViewProps, 'tint' | 'intensity' | 'blurTarget' | 'blurMethod'> {
  blurType?: BlurTint;
  /** In points. */
  blurAmount?: number;
  /** Blurs without being told what. */
  noRefMode?: boolean;
}

/** The blur view measures strength in percent. */
const INTENSITY_PER_POINT = 5;

/** Blurs what stands behind it. Android, which can't do that for any view, only tints it. */
export function Blur({
  blurredViewId,
  blurredViewRef,
  blurType = 'light',
  blurAmount = operatingSystem === 'android' ? 1 : 5,
  noRefMode = false,
  ...others
}: Props) {
  // A view that is shown together with its overlay is known only afterwards.
  const [, setIsShown] = useState(false);
  useEffect(() => setIsShown(true), []);
  const hasView = blurredViewId !== undefined || Boolean(blurredViewRef?.current);
  if (!hasView && !noRefMode) return null;
  return <BlurView {...others} tint={blurType} intensity={blurAmount * INTENSITY_PER_POINT} />;
}
