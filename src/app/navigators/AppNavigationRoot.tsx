import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { navigationRef, waitForNavigation } from '@/navigation/navigationRef';
import { fitOrientationToDevice } from '@/platform/shell/orientation';
import { Logger } from '@/services/logging/logger';
import { startDatadogTracking } from '@/services/reporting/monitoring';
import { useConfig } from '@/shared/event/configContext';
import { RootNavigator } from './RootNavigator';
import { useLaunchSplash } from './useLaunchSplash';

const logger = new Logger('AppNavigationRoot');

/** The top of the tree of screens. */
export function AppNavigationRoot() {
  const { isDefaultApp = true, datadogEnabled, environment } = useConfig();
  useLaunchSplash(isDefaultApp);

  useEffect(() => {
    fitOrientationToDevice().catch((error) => logger.warn('Could not set the orientation', error));
  }, []);

  useEffect(() => {
    if (datadogEnabled && environment)
      waitForNavigation().then(() => startDatadogTracking(environment, navigationRef));
  }, [datadogEnabled, environment]);

  return (
    <GestureHandlerRootView>
      <RootNavigator />
    </GestureHandlerRootView>
  );
}
