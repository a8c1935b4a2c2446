/*
 * Draws the arc without the dot of the larger spinners, in the theme's action color unless the
 * caller passes one.
 */
import { useContext, useMemo } from 'react';
import { ThemeContext } from '@/theme';
import { LOADER_CYCLE_MS, smallCircleLoader } from './circleLoaders';
import { UpdateableLottieView } from './UpdateableLottieView';

interface Props {
  color?: string;
  width?: number;
  height?: number;
  testID?: string;
  accessibilityLabel?: string;
}

/** A spinner for buttons, rows and the ends of lists. */
export function SmallSpinner({
  color,
  width = 24,
  height = 24,
  testID = 'loading',
  accessibilityLabel,
}: Props) {
  const { theme } = useContext(ThemeContext);
  const spinnerColor = color ?? theme.colors.action;
  // `UpdateableLottieView` restarts its loop for each new `json` object, so without the memo,
  // every render would throw the arc back to its start.
  const json = useMemo(() => smallCircleLoader(spinnerColor), [spinnerColor]);
  return (
    <UpdateableLottieView
      animation={{ json, duration: LOADER_CYCLE_MS }}
      style={{ width, height }}
      testID={testID}
      accessibilityLabel={accessibilityLabel}
    />
  );
}
