import { useContext, useMemo } from 'react';
import { isColorLight, isReadable, ThemeContext, useStylesContext } from '@/theme';
import { circleLoader, LOADER_CYCLE_MS } from './circleLoaders';
import { UpdateableLottieView } from './UpdateableLottieView';

export interface CircleSpinnerProps {
  /** By default as dark as the block that the spinner stands in. */
  onDark?: boolean;
  /** What the spinner stands on. Decides over `onDark`. */
  backgroundColor?: string;
  testID?: string;
  accessibilityLabel?: string;
}

interface Props extends CircleSpinnerProps {
  size: number;
}

/** The turning arc with its dot, in a color that shows on the background. */
export function CircleSpinner({
  size,
  onDark,
  backgroundColor,
  testID = 'loading',
  accessibilityLabel,
}: Props) {
  const { spinner } = useStylesContext().styles.loading;
  const { baseIsDark, platform } = useContext(ThemeContext).theme.colors;
  const isOnDark = backgroundColor ? !isColorLight(backgroundColor) : (onDark ?? baseIsDark);
  // What a dark event has for light grounds is light itself.
  const onLight = isReadable(spinner.onLight, backgroundColor ?? platform.background1)
    ? spinner.onLight
    : platform.onLight;
  const color = isOnDark ? spinner.onDark : onLight;
  const json = useMemo(() => circleLoader(color), [color]);
  return (
    <UpdateableLottieView
      animation={{ json, duration: LOADER_CYCLE_MS }}
      style={{ width: size, height: size }}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
    />
  );
}
