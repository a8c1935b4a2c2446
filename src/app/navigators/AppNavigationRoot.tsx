/*
 * Prepares the app around its navigator: hides the splash screen, sets the phone's orientation and
 * starts tracking if the configuration asks for it. The screens are rendered without waiting for
 * the orientation or the tracking.
 */
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { navigationRef, waitForNavigation } from '@/navigation/navigationRef';
import { lockPhoneOrientation } from '@/platform/shell/orientation';
import { Logger } from '@/services/logging/logger';
import { startDatadogTracking } from '@/services/reporting/datadog';
import { useConfig } from '@/shared/event/ConfigContext';
import { RootNavigator } from './RootNavigator';
import { useHideSplashScreen } from './useHideSplashScreen';

const logger = new Logger('AppNavigationRoot');

/** Root of all screens. */
export function AppNavigationRoot() {
  const { isDefaultApp = true, datadogEnabled, environment } = useConfig();
  useHideSplashScreen(isDefaultApp);

  useEffect(() => {
    lockPhoneOrientation().catch((error) => logger.warn('Could not set the orientation', error));
  }, []);

  // Tracking gets the navigation ref, so it waits until the navigation is available. It needs both
  // the flag and the environment, and the effect runs again when either changes.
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
