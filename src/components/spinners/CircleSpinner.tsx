import { useContext, useMemo } from 'react';
import { isColorLight, isReadable, ThemeContext, useStylesContext } from '@/theme';
import { circleLoader, LOADER_CYCLE_MS } from './circleLoaders';
import { UpdateableLottieView } from './UpdateableLottieView';

export interface CircleSpinnerProps {
  /** Whether the background is dark. By default, the surrounding block's background decides. */
  onDark?: boolean;
  /** The color behind the spinner. Overrides `onDark`. */
  backgroundColor?: string;
  testID?: string;
  accessibilityLabel?: string;
}

interface Props extends CircleSpinnerProps {
  size: number;
}

/** A spinner of an arc and a dot, in a color that is visible on the background. */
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
  // In dark events, the style table's color for light backgrounds is light itself.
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
