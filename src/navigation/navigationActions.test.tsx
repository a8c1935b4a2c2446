import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type NavigationState, type PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';
import { AuthManager } from '@/account/authManager';
import { type ScreenNavigation, useNavigation } from '@/components/navigationHooks';
import { buildSettings } from '@/platform/shell/buildSettings';
import { navigateToPage } from './navigateToPage';
import { NavigationActions } from './navigationActions';
import { isReadyRef, navigationRef, onNavigationReady } from './navigationRef';

let screenNavigation: ScreenNavigation;

function Screen() {
  screenNavigation = useNavigation();
  return null;
}

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const stackOf = (screens: Record<string, ComponentType>) => () => (
  <Stack.Navigator screenOptions={{ animation: 'none' }}>
    {Object.entries(screens).map(([name, component]) => (
      <Stack.Screen key={name} name={name} component={component} />
    ))}
  </Stack.Navigator>
);

const eventScreens = {
  AttendeeDetail: Screen,
  AppointmentWebView: Screen,
  SessionDetail: Screen,
  Attendees: Screen,
  CustomPage: Screen,
  DigitalBadge: Screen,
};

const tabs = {
  EventGuide: stackOf({ EventGuide: Screen, ...eventScreens }),
  Schedule: stackOf({ Schedule: Screen, ...eventScreens }),
  Me: stackOf({ MeScreen: Screen, ...eventScreens }),
};

const EventTabs = () => (
  <Tabs.Navigator>
    {Object.entries(tabs).map(([name, component]) => (
      <Tabs.Screen key={name} name={name} component={component} />
    ))}
  </Tabs.Navigator>
);

const Root = stackOf({
  EventSearchNavigator: stackOf({
    EventDiscoveryNavigator: stackOf({ Events: Screen, EventAccessCode: Screen, EventMovedApps: Screen }),
    MagicLinkNavigator: stackOf({ MagicLink: Screen, MagicLinkOffline: Screen }),
  }),
  PreflightNavigator: stackOf({
    EventNavigator: EventTabs,
    LoginNavigator: stackOf({ LoginNameChallenge: Screen }),
    OnboardingNavigator: stackOf({ OnboardingStep0: Screen, OnboardingStep1: Screen }),
  }),
});

/** Returns the names of the screens in the innermost focused navigator, the current one last. */
function openScreens(): string[] {
  let state: NavigationState | PartialState<NavigationState> | undefined = navigationRef.getRootState();
  let names: string[] = [];
  while (state) {
    names = state.routes.map(({ name }) => name);
    state = state.routes[state.index ?? 0]?.state;
  }
  return names;
}

const parameters = () => navigationRef.getCurrentRoute()?.params;

const { openEvent, openSchedule, openAttendees, openCustomPage, navigateToHomeTab } = NavigationActions;

test('screens open from anywhere in the app, each in the right navigator', async () => {
  const go = (action: () => void) => act(async () => action());
  openEvent('production', 'E1');
  render(
    <NavigationContainer ref={navigationRef} onReady={onNavigationReady}>
      <Root />
    </NavigationContainer>,
  );
  expect(isReadyRef.current).toBe(true);
  expect(openScreens()).toEqual(['Events']);

  await go(() => openEvent('production', 'E1'));
  expect(openScreens()).toEqual(['EventGuide']);

  await go(() => openSchedule('production', 'E1'));
  expect(parameters()).toMatchObject({ environment: 'production', eventId: 'E1', routeName: 'AllSessions' });
  await go(() => screenNavigation.navigate('SessionDetail', { sessionId: 'S1' }));
  expect(openScreens()).toEqual(['Schedule', 'SessionDetail']);
  jest.spyOn(AuthManager.getInstance(), 'isLoggedInAsAttendee').mockReturnValue(true);
  await go(() => openSchedule('production', 'E1', '2030-05-01'));
  expect(openScreens()).toEqual(['Schedule']);
  expect(parameters()).toMatchObject({ routeName: 'MySchedule', selectedSessionDate: '2030-05-01' });

  await go(() => NavigationActions.navigateToMeTabDigitalBadge('production', 'E1'));
  expect(openScreens()).toEqual(['MeScreen', 'DigitalBadge']);

  await go(() => navigateToHomeTab('production', 'E1'));
  await go(() => openAttendees('E1', { factOrigin: 'guide' }));
  expect(parameters()).toEqual({ eventId: 'E1', factOrigin: 'guide' });
  await go(() => openCustomPage('production', 'E1', 'faq', 'REPLACE', true));
  expect(openScreens()).toEqual(['EventGuide', 'CustomPage']);
  expect(parameters()).toMatchObject({ eventId: 'E1', customPageId: 'faq', backToHome: true });

  const customPage = screenNavigation;
  const [guideBefore] = customPage.getState().routes;
  await go(() => NavigationActions.resetOnLogout({ current: customPage }));
  expect(customPage.getState().routes[0]?.key).not.toBe(guideBefore?.key);
  await go(() => customPage.getParent()?.navigate('Me'));
  expect(openScreens()).toEqual(['MeScreen']);
  await go(() => customPage.getParent()?.navigate('EventGuide'));
  expect(parameters()).toMatchObject({ customPageId: 'faq' });

  await go(() => NavigationActions.openLogin('production', 'E1', { loginSessionId: 3 }));
  expect(parameters()).toEqual({ environment: 'production', eventId: 'E1', loginSessionId: 3 });
  await go(NavigationActions.goBack);
  expect(openScreens()).toEqual(['EventGuide', 'CustomPage']);

  await go(NavigationActions.pageVisibilityRedirect);
  expect(openScreens()).toEqual(['EventGuide']);

  await go(() => NavigationActions.openAttendeeDetail('E1', 'A1'));
  await go(() => {
    NavigationActions.pushAttendeeDetail('E1', 'A2');
    NavigationActions.pushAttendeeDetail('E1', 'A2');
  });
  await go(() => NavigationActions.openViewAppointmentWebView('E1', 'Coffee', 'M1/A1'));
  expect(openScreens()).toEqual(['EventGuide', 'AttendeeDetail', 'AttendeeDetail', 'AppointmentWebView']);
  expect(parameters()).toMatchObject({ appointmentId: 'M1', operation: 'view' });

  await go(() => NavigationActions.goToOnboardingStep());
  await go(() => NavigationActions.goToOnboardingStep(1));
  expect(openScreens()).toEqual(['OnboardingStep0', 'OnboardingStep1']);
  expect(navigationRef.getRootState()?.routes.at(-1)?.params).toMatchObject({ eventId: 'E1' });
  await go(() => NavigationActions.dismissModal(false));
  expect(openScreens().at(-1)).toBe('AppointmentWebView');

  await go(NavigationActions.openMagicLinkOfflineError);
  expect(openScreens()).toEqual(['MagicLinkOffline']);
  await go(() => openEvent('production', 'E1'));
  await go(() => navigateToPage('production', 'E1', 'deleted'));
  expect(parameters()).toMatchObject({ customPageId: 'deleted' });

  await go(NavigationActions.openEventMovedAppsError);
  expect(openScreens()).toEqual(['Events', 'EventMovedApps']);
  await go(NavigationActions.exitEvent);
  expect(openScreens()).toEqual(['Events']);

  await go(() => NavigationActions.openLogin('production', 'E1'));
  await go(NavigationActions.goBack);
  expect(openScreens()).toEqual(['EventGuide']);

  await go(() => NavigationActions.navigateToMeTab('production', 'E1'));
  await go(() => NavigationActions.resetOnLogout({ current: screenNavigation }));
  await go(NavigationActions.goBack);
  expect(openScreens()).toEqual(['EventGuide']);
});

test('iPhones open files for their calendar and wallet in the browser', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  for (const page of ['tea.ics?x=1', 'TEA.PKPASS', '?next=tea.ics'])
    NavigationActions.openUrlInWebView(`https://a.b/${page}`, 'Tea');
  expect(openURL.mock.calls).toEqual([['https://a.b/tea.ics?x=1'], ['https://a.b/TEA.PKPASS']]);
  openURL.mockReset();
});

test('release builds open pages over unencrypted HTTP in the browser', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const open = () => ['http://a.b', 'https://a.b'].map((url) => NavigationActions.openUrlInWebView(url, 'A'));
  open();
  expect(openURL).not.toHaveBeenCalled();
  jest.replaceProperty(buildSettings, 'SANDBOX_URL', undefined);
  jest.replaceProperty(process.env, 'NODE_ENV', 'production');
  open();
  jest.restoreAllMocks();
  expect(openURL.mock.calls).toEqual([['http://a.b']]);
});
