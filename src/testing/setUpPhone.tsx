import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { cleanupAsync, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AppThemeProvider } from '@/app/AppThemeProvider';
import { EventScreenProviders } from '@/app/event/EventScreenProviders';
import { modalContentRoutes } from '@/app/navigators/modalContentRoutes';
import { wrapInScreenBoundary } from '@/app/shell/ScreenBoundary';
import { DefaultLocaleProvider } from '@/app/startup/DefaultLocaleProvider';
import { EventContext } from '@/database/eventContext';
import { useEventCacheMonitors } from '@/graphql/cache/useEventCacheMonitors';
import { settingsCacheMonitors } from '@/graphql/resolvers';
import { navigationRef, onNavigationReady } from '@/navigation/navigationRef';
import { getConfig } from '@/services/settings/configuration';
import { ConfigProvider } from '@/shared/event/ConfigContext';
import { WebcastStreamStatusProvider } from '@/shared/webcasts/webcastStreamStatusContext';
import type { DemoAttendee, DemoEvent } from '../../sandbox/events/types';
import { openOnTestPhone, type TestPhone } from './testPhone';

interface RouteOptions {
  /** Name of the route on which the screen is rendered. Access policies and styles depend on it. */
  route?: string;
  params?: object;
}

interface ShowingPhone extends TestPhone {
  /** Renders a screen inside the open event, with its Apollo client, cache monitors, theme, texts and navigation. */
  renderScreen: (Screen: ComponentType, options?: RouteOptions) => Promise<void>;
  /** Renders a hook on a screen of the event. */
  renderHook: <Result>(
    useResult: () => Result,
    options?: RouteOptions,
  ) => Promise<{ result: { current: Result } }>;
}

const DISPLAY = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

const Stack = createNativeStackNavigator();

/**
 * Runs the cache monitors that the app runs beside the replication. Tests write documents instead of replicating them.
 */
function SettingsMonitors() {
  useEventCacheMonitors(settingsCacheMonitors);
  return null;
}

function Probe<Result>({ useResult, result }: { useResult: () => Result; result: { current: Result } }) {
  result.current = useResult();
  return null;
}

/**
 * Sets up a new phone for each test of a file. The event is open on it, for the attendee or, without one, an anonymous
 * user.
 */
export function setUpPhone(event: DemoEvent, attendee?: DemoAttendee): ShowingPhone {
  async function renderScreen(Screen: ComponentType, { route = 'TestScreen', params }: RouteOptions = {}) {
    render(
      <SafeAreaProvider initialMetrics={DISPLAY}>
        <ConfigProvider config={getConfig(event.environment)}>
          <ApolloProvider client={phone.client}>
            <DefaultLocaleProvider>
              <NavigationContainer
                ref={navigationRef}
                onReady={onNavigationReady}
                // Going back has no effect, since the stack has only this screen.
                onUnhandledAction={() => undefined}
              >
                <WebcastStreamStatusProvider>
                  <AppThemeProvider>
                    <EventContext value={phone.context}>
                      <SettingsMonitors />
                      <EventScreenProviders>
                        <View testID="open-event" />
                        <Stack.Navigator
                          screenLayout={wrapInScreenBoundary}
                          screenOptions={{ headerShown: false }}
                        >
                          <Stack.Screen name={route} component={Screen} initialParams={params} />
                          {Object.entries(modalContentRoutes).map(([name, modal]) => (
                            <Stack.Screen
                              key={name}
                              name={name}
                              getComponent={modal.screen}
                              options={modal.options}
                            />
                          ))}
                        </Stack.Navigator>
                      </EventScreenProviders>
                    </EventContext>
                  </AppThemeProvider>
                </WebcastStreamStatusProvider>
              </NavigationContainer>
            </DefaultLocaleProvider>
          </ApolloProvider>
        </ConfigProvider>
      </SafeAreaProvider>,
    );
    await screen.findByTestId('open-event');
  }

  async function renderHook<Result>(useResult: () => Result, options?: RouteOptions) {
    const result = {} as { current: Result };
    await renderScreen(() => <Probe useResult={useResult} result={result} />, options);
    return { result };
  }

  // `beforeEach` adds the other fields.
  const phone = { renderScreen, renderHook } as ShowingPhone;
  beforeEach(async () => {
    Object.assign(phone, await openOnTestPhone(event));
    if (attendee) await phone.logIn(attendee);
  });
  afterEach(async () => {
    await cleanupAsync();
    await phone.switchOff();
  });
  return phone;
}
