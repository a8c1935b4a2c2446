import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { navigatorRoutes } from '@/navigation/routes';
import { EventAccessCodeScreen } from '@/screens/events/EventAccessCodeScreen';
import { EventMovedAppsErrorScreen } from '@/screens/events/EventMovedAppsErrorScreen';
import { EventsScreen } from '@/screens/events/EventsScreen';
import { useEventPreviewShim } from '@/shared/livePreview';
import { inScreenBoundary } from '../shell/ScreenBoundary';
import { modalContentRoutes } from './modalContentRoutes';

const Search = createNativeStackNavigator();
const Discovery = createNativeStackNavigator();

const { EventDiscoveryNavigator: discovery } = navigatorRoutes.EventSearchNavigator.screens;
const { Events, EventAccessCode, EventMovedApps } = discovery.screens;

/** Everything that is shown while no event is open. */
export function EventSearchNavigator() {
  useEventPreviewShim();
  return (
    <Search.Navigator screenOptions={{ headerShown: false }}>
      <Search.Screen name={discovery.name} component={DiscoveryNavigator} />
    </Search.Navigator>
  );
}

function DiscoveryNavigator() {
  return (
    <Discovery.Navigator screenLayout={inScreenBoundary} screenOptions={{ headerShown: false }}>
      <Discovery.Screen name={Events.name} component={EventsScreen} />
      <Discovery.Screen name={EventAccessCode.name} getComponent={() => EventAccessCodeScreen} />
      <Discovery.Screen name={EventMovedApps.name} getComponent={() => EventMovedAppsErrorScreen} />
      {modalContentRoutes.map((route) => (
        <Discovery.Screen key={route.name} {...route} />
      ))}
    </Discovery.Navigator>
  );
}
