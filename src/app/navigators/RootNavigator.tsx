/*
 * Sets up the root stack with the event search, the open event and the developer tools, and
 * renders it inside the navigation container. The theme and touch providers are outside the
 * container, so they also surround the fallback that is shown while the initial link is resolved.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { CaptureTouchesProvider } from '@/components/touches/CaptureTouchesProvider';
import { CustomStackRouter } from '@/navigation/customRouters';
import { linkingConfig } from '@/navigation/linkingConfig';
import { isReadyRef, navigationRef, onNavigationReady } from '@/navigation/navigationRef';
import { navigatorRoutes, routeConfig } from '@/navigation/routes';
import { AppThemeProvider } from '../AppThemeProvider';
import { Loading } from '../shell/Loading';
import { createStackNavigator } from './createStackNavigator';
import { DevToolsStack } from './DevToolsStack';
import { EventSearchNavigator } from './EventSearchNavigator';
import { PreflightNavigator } from './PreflightNavigator';

const RootStack = createStackNavigator(
  {
    ...routeConfig(navigatorRoutes.EventSearchNavigator, () => EventSearchNavigator),
    ...routeConfig(navigatorRoutes.PreflightNavigator, () => PreflightNavigator),
    ...routeConfig(navigatorRoutes.DevToolsNavigator, () => DevToolsStack),
  },
  // No gestures: a swipe back on the first screen of a tab would close the event.
  { customRouter: CustomStackRouter, screenOptions: { animation: 'none', gestureEnabled: false } },
);

/** Renders the app's only navigation container. */
export function RootNavigator() {
  // The effect does nothing on mounting. Its cleanup marks the navigation as not ready when the
  // container goes away, so that code that checks the ref doesn't count on a container that is
  // gone. The empty dependencies keep the cleanup from running on ordinary renders.
  useEffect(
    () => () => {
      isReadyRef.current = false;
    },
    [],
  );

  return (
    <AppThemeProvider>
      <CaptureTouchesProvider>
        <NavigationContainer
          ref={navigationRef}
          linking={linkingConfig}
          fallback={<Loading />}
          onReady={onNavigationReady}
        >
          <RootStack />
        </NavigationContainer>
      </CaptureTouchesProvider>
    </AppThemeProvider>
  );
}
