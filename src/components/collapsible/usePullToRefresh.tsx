import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { wait } from '@/services/wait';
import { Snackbar } from '../snackbar/Snackbar';
import { injectTestId } from '../testIds';

/** Minimum time for which the spinner is visible. After a faster refresh, it would only flicker. */
const MIN_SPINNER_DURATION_MS = 700;

const logger = new Logger('usePullToRefresh');

/**
 * Returns the refresh control for a scroll view, and the message to render after the scroll view if a refresh has
 * failed.
 */
export function usePullToRefresh(
  onRefresh?: () => Promise<unknown>,
  spinnerOffset?: number,
  snackbarOffset = 0,
) {
  const { translate } = useLocale();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  const refresh = async () => {
    setIsRefreshing(true);
    try {
      await Promise.all([onRefresh?.(), wait(MIN_SPINNER_DURATION_MS)]);
    } catch (error) {
      logger.warn('Refreshing failed', error);
      setHasFailed(true);
    }
    setIsRefreshing(false);
  };

  // Browsers have no pull-to-refresh. In react-native-web 0.21, the refresh control is only a view around the list,
  // and applies the list's margins a second time.
  const canPull = onRefresh && operatingSystem !== 'web';

  return {
    refreshControl: canPull ? (
      <RefreshControl
        {...injectTestId('pull-to-refresh-indicator')}
        refreshing={isRefreshing}
        onRefresh={refresh}
        progressViewOffset={spinnerOffset}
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
