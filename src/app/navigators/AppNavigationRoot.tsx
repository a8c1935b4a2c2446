import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { navigationRef, waitForNavigation } from '@/navigation/navigationRef';
import { startDatadogTracking } from '@/services/monitoring';
import { useConfig } from '@/shared/configContext';
import { RootNavigator } from './RootNavigator';
import { useLaunchSplash } from './useLaunchSplash';

/** The top of the tree of screens. */
export function AppNavigationRoot() {
  const { isDefaultApp = true, datadogEnabled, environment } = useConfig();
  useLaunchSplash(isDefaultApp);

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
