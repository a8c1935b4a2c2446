import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '@/components/icons/Icon';
import { LoadingState } from '@/components/spinners/LoadingState';
import { useEventContext } from '@/database/eventContext';
import { type EventScreenRoute, eventNavigator, loginNavigator, navigatorRoutes } from '@/navigation/routes';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import { eventScreens } from '@/screens/eventScreensIndex';
import { ThemeContext, useStylesContext } from '@/theme';
import { EventContainer } from '../event/EventContainer';
import { EventLoadingScreen } from '../event/EventLoadingScreen';
import { useIsLate } from '../event/useIsLate';
import { inScreenBoundary } from '../shell/ScreenBoundary';
import { WithScrim } from '../shell/WithScrim';
import { LoginNavigator } from './LoginNavigator';
import { modalContentRoutes } from './modalContentRoutes';

const Preflight = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

/** One open event: its tabs, and room for what covers them. */
export function PreflightNavigator() {
  return (
    <EventContainer>
      <Preflight.Navigator
        screenLayout={inScreenBoundary}
        screenOptions={{ headerShown: false, presentation: 'fullScreenModal' }}
      >
        <Preflight.Screen
          name={eventNavigator.name}
          component={EventNavigator}
          options={{ animation: 'none' }}
        />
        <Preflight.Screen name={loginNavigator.name} getComponent={() => LoginNavigator} />
        <Preflight.Screen
          name={navigatorRoutes.PreflightNavigator.screens.WithScrim.name}
          component={WithScrim}
          options={{ presentation: 'transparentModal', contentStyle: { backgroundColor: 'transparent' } }}
        />
      </Preflight.Navigator>
    </EventContainer>
  );
}

function EventNavigator() {
  const { environment, eventId } = useEventContext();
  const { statusChecks } = useEventReplicationStateMachine(eventId, {
    statusChecks: ['isDownloaded', 'isChangingUser'],
  });
  // Once they stand, a replication that is in trouble doesn't take the screens away.
  const isReady = useRef(false);
  isReady.current ||= statusChecks.isDownloaded;

  if (!isReady.current) return <EventLoadingScreen environment={environment} eventId={eventId} />;
  return (
    <>
      <EventTabs />
      {statusChecks.isChangingUser ? <UserChange /> : null}
    </>
  );
}

/** In milliseconds. What a slow service still owes arrives while people look at the event. */
const LONGEST_CHANGE = 10_000;

/** Covers the event until it holds the documents of whoever uses it now. */
function UserChange() {
  const { base: backgroundColor } = useContext(ThemeContext).theme.colors;
  if (useIsLate(LONGEST_CHANGE)) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      <LoadingState />
    </View>
  );
}

interface Tab {
  name: keyof typeof eventNavigator.screens;
  label: string;
  testID: string;
  icon: IconName;
  focusedIcon: IconName;
  Screen: () => React.ReactNode;
}

/** Every tab can open every screen on top of its own first one. */
const stackFrom = (initialRouteName: EventScreenRoute) => () => {
  const { base: backgroundColor } = useContext(ThemeContext).theme.colors;
  const { header } = useStylesContext().styles.navigation;
  return (
    <Stack.Navigator
      screenLayout={inScreenBoundary}
      initialRouteName={initialRouteName}
      screenOptions={{
        title: '',
        headerStyle: { backgroundColor: header.background.backgroundColor },
        headerTintColor: header.tintColor,
        headerShadowVisible: false,
        contentStyle: { backgroundColor },
      }}
    >
      {Object.entries(eventScreens).map(([name, getComponent]) => (
        <Stack.Screen key={name} name={name} getComponent={getComponent} />
      ))}
      {modalContentRoutes.map((route) => (
        <Stack.Screen key={route.name} {...route} />
      ))}
    </Stack.Navigator>
  );
};

const tabs: Tab[] = [
  {
    name: 'EventGuide',
    label: 'Home tab',
    testID: 'home-tab',
    icon: 'home_medium',
    focusedIcon: 'home_filled_medium',
    Screen: stackFrom('EventGuide'),
  },
  {
    name: 'Schedule',
    label: 'Schedule tab',
    testID: 'schedule-tab',
    icon: 'schedule_medium',
    focusedIcon: 'schedule_filled_medium',
    Screen: stackFrom('Schedule'),
  },
  {
    name: 'Me',
    label: 'Profile tab',
    testID: 'me-tab',
    icon: 'profile_medium',
    focusedIcon: 'profile_filled_medium',
    Screen: stackFrom('MeScreen'),
  },
];

function EventTabs() {
  const { mode, primaryAsIcons, primaryAsBackground } = useStylesContext().styles.navigation.bottom;
  const { bar, tab } = mode === 'primaryAsIcons' ? primaryAsIcons : primaryAsBackground;
  return (
    <Tabs.Navigator
      screenOptions={{
        headerShown: false,
        tabBarShowLabel: false,
        tabBarActiveTintColor: tab.activeTintColor,
        tabBarInactiveTintColor: tab.inactiveTintColor,
        tabBarStyle: [bar, { borderTopWidth: 0 }],
      }}
    >
      {tabs.map(({ name, label, testID, icon, focusedIcon, Screen }) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={Screen}
          options={{
            tabBarAccessibilityLabel: label,
            tabBarButtonTestID: testID,
            tabBarIcon: ({ focused, color }) => <Icon name={focused ? focusedIcon : icon} color={color} />,
          }}
        />
      ))}
    </Tabs.Navigator>
  );
}
