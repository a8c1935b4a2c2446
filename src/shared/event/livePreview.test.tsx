import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react-native';
import { linkingConfig } from '@/navigation/linkingConfig';
import { navigationRef, onNavigationReady, waitForNavigation } from '@/navigation/navigationRef';
import { type Config, ConfigContext } from './ConfigContext';
import { useEventPreviewShim } from './livePreview';

const Stack = createNativeStackNavigator();

function EventList() {
  useEventPreviewShim();
  return null;
}

test('the app opens on the page that the organiser previews', async () => {
  const navigation = { path: 'production/events/E1/guide' };
  const config: Partial<Config> = {
    eventPreviewParams: { sessionId: 'S1', plannerToken: 'T1', navigation },
  };
  render(
    <ConfigContext value={config}>
      <NavigationContainer ref={navigationRef} linking={linkingConfig} onReady={onNavigationReady}>
        <Stack.Navigator>
          <Stack.Screen name="EventSearchNavigator" component={EventList} />
          <Stack.Screen name="PreflightNavigator">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </ConfigContext>,
  );
  await waitForNavigation();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'PreflightNavigator',
      params: { environment: 'production', eventId: 'E1', screen: 'EventNavigator' },
    }),
  );
});
