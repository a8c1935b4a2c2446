import { useContext, useState } from 'react';
import { type ColorValue, RefreshControl } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { wait } from '@/services/wait';
import { getTextColor, isColor, ThemeContext } from '@/theme';
import { useCloseOnScreenBlur } from '../overlays/useCloseOnScreenBlur';
import { Snackbar } from '../snackbar/Snackbar';
import { injectTestId } from '../testIds';

/** Minimum time for which the spinner is visible. After a faster refresh, it would only flicker. */
const MIN_SPINNER_DURATION_MS = 700;

/**
 * Style for the content of a scroll view. On iOS, the user can only drag the content, not the space below it, so the
 * content has to fill the view.
 */
export const PULLABLE_CONTENT = { flexGrow: 1 };

const logger = new Logger('usePullToRefresh');

interface Options {
  /** Distance of the spinner from the top of the scroll view, in points. */
  spinnerOffset?: number;
  /** How far the message about a failed refresh moves up, in points. */
  snackbarOffset?: number;
  /** The color behind the spinner. By default, that of the block around the scroll view. */
  backgroundColor?: ColorValue;
}

/**
 * Returns the refresh control for a scroll view, and the message to render after the scroll view if a refresh has
 * failed.
 */
export function usePullToRefresh(
  onRefresh?: () => Promise<unknown>,
  { spinnerOffset, snackbarOffset = 0, backgroundColor }: Options = {},
) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  /** The refresh for which the spinner turns. */
  const [shownRefresh, setShownRefresh] = useState<symbol>();
  const [hasFailed, setHasFailed] = useState(false);
  // On iOS, the spinner of a covered screen freezes. So it ends when the user leaves, while the refresh goes on.
  useCloseOnScreenBlur(() => setShownRefresh(undefined));

  const refresh = async () => {
    const started = Symbol('refresh');
    setShownRefresh(started);
    try {
      await Promise.all([onRefresh?.(), wait(MIN_SPINNER_DURATION_MS)]);
    } catch (error) {
      logger.warn('Refreshing failed', error);
      setHasFailed(true);
    }
    // After a return to the screen, the spinner may already turn for another refresh.
    setShownRefresh((shown) => (shown === started ? undefined : shown));
  };

  // Browsers have no pull-to-refresh. In react-native-web 0.21, the refresh control is only a view around the list,
  // and applies the list's margins a second time.
  const canPull = onRefresh && operatingSystem !== 'web';

  return {
    refreshControl: canPull ? (
      <RefreshControl
        {...injectTestId('pull-to-refresh-indicator')}
        refreshing={!!shownRefresh}
        onRefresh={refresh}
        progressViewOffset={spinnerOffset}
        // By default, iOS chooses the color for the phone's light or dark mode, which may differ from the event's. On
        // Android, the spinner has a background of its own.
        tintColor={getTextColor(theme, isColor(backgroundColor) ? backgroundColor : theme.colors.base)}
      />
    ) : undefined,
    refreshError: hasFailed && (
      <Snackbar
        visible
        icon="blocked_medium"
        title={translate('Generic-ErrorAlert-Body')}
        body={translate('Generic-ErrorAlert-Header')}
        duration="short"
        verticalOffset={snackbarOffset}
        testID="pull-to-refresh-failure"
        onDismiss={() => setHasFailed(false)}
      />
    ),
  };
}
