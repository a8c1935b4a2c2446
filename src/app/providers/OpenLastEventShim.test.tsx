import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, waitFor } from '@testing-library/react-native';
import { systemDatabase } from '@/database/systemDatabase';
import { createGraphQLClient } from '@/graphql/createGraphQLClient';
import { navigationRef, onNavigationReady } from '@/navigation/navigationRef';
import { getLastOpenedEvent, updateLastOpenedEvent } from '@/replication/eventRecords';
import { getSystemConfig } from '@/services/settings/configuration';
import { OpenLastEventShim } from './OpenLastEventShim';

const Stack = createNativeStackNavigator();
const Screen = () => null;
const client = createGraphQLClient(getSystemConfig());

function startApp(initialRouteName?: string) {
  render(
    <ApolloProvider client={client}>
      <OpenLastEventShim />
      <NavigationContainer ref={navigationRef} onReady={onNavigationReady}>
        <Stack.Navigator initialRouteName={initialRouteName}>
          <Stack.Screen name="EventSearchNavigator" component={Screen} />
          <Stack.Screen name="PreflightNavigator" component={Screen} initialParams={{ eventId: 'linked' }} />
        </Stack.Navigator>
      </NavigationContainer>
    </ApolloProvider>,
  );
}

const waitUntilForgotten = () =>
  waitFor(async () => expect(await getLastOpenedEvent(client)).toMatchObject({ eventId: null }));

beforeAll(() => systemDatabase.open());
beforeEach(() => updateLastOpenedEvent(client, 'production', 'E1'));
afterAll(() => systemDatabase.close());

test('the event that was open when the app ended opens again, once', async () => {
  startApp();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'PreflightNavigator',
      params: { environment: 'production', eventId: 'E1' },
    }),
  );
  await waitUntilForgotten();
});

test('a link that launches the app takes precedence over the last event', async () => {
  startApp('PreflightNavigator');
  await waitUntilForgotten();
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ eventId: 'linked' });
});
