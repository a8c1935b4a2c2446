import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { linkingConfig } from '@/navigation/linkingConfig';
import { isReadyRef, navigationRef, onNavigationReady } from '@/navigation/navigationRef';
import { navigatorRoutes } from '@/navigation/routes';
import { hideSplashScreen } from '@/platform/splashScreen';
import { getSystemConfig } from '@/services/configuration';
import { Logger } from '@/services/logging/logger';
import { startDatadogTracking } from '@/services/monitoring';
import { AppThemeProvider } from '../AppThemeProvider';
import { Loading } from '../shell/Loading';
import { inScreenBoundary } from '../shell/ScreenBoundary';
import { PreflightNavigator } from './EventNavigator';
import { EventSearchNavigator } from './EventSearchNavigator';

const SPLASH_DELAY = 200;

const logger = new Logger('AppNavigationRoot');

const Root = createNativeStackNavigator();

function onReady(): void {
  onNavigationReady();
  startDatadogTracking(getSystemConfig().environment, navigationRef);
}

export function AppNavigationRoot() {
  useEffect(() => {
    const timer = setTimeout(() => {
      hideSplashScreen().catch((error) => logger.warn('Could not hide the splash screen', error));
    }, SPLASH_DELAY);
    return () => {
      clearTimeout(timer);
      isReadyRef.current = false;
    };
  }, []);

  return (
    <NavigationContainer ref={navigationRef} linking={linkingConfig} fallback={<Loading />} onReady={onReady}>
      <AppThemeProvider>
        <Root.Navigator screenLayout={inScreenBoundary} screenOptions={{ headerShown: false }}>
          <Root.Screen name={navigatorRoutes.EventSearchNavigator.name} component={EventSearchNavigator} />
          <Root.Screen
            name={navigatorRoutes.PreflightNavigator.name}
            getComponent={() => PreflightNavigator}
          />
        </Root.Navigator>
      </AppThemeProvider>
    </NavigationContainer>
  );
}
