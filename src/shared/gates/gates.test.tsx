import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { AuthManager } from '@/account/authManager';
import { EventContext } from '@/database/eventContext';
import { setNetworkState } from '@/platform/networkState.node';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { ThemeProvider } from '@/theme';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { withAccessCheck } from './withAccessCheck';
import { withNetworkCheck } from './withNetworkCheck';

const event = createTestEvent();
let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

const Stack = createNativeStackNavigator();

const showAs = (route: string, Screen: ComponentType) =>
  render(
    <ApolloProvider client={phone.client}>
      <EventContext value={phone.context}>
        <ThemeProvider>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name={route} component={Screen} />
            </Stack.Navigator>
          </NavigationContainer>
        </ThemeProvider>
      </EventContext>
    </ApolloProvider>,
  );

const Speakers = ({ eventId }: { eventId: string }) => <Text>{`Speakers of ${eventId}`}</Text>;
Speakers.title = 'Speakers';

test('a screen is locked only where a policy says so, and until somebody logs in', async () => {
  const Gate = withAccessCheck(Speakers);
  expect({ ...Gate }).toMatchObject({ title: 'Speakers', displayName: 'WithAccessCheck(Speakers)' });
  const content = `Speakers of ${event.id}`;
  const message = 'You must log in to view this content.';

  AuthManager.getInstance().refreshACLCache(event.id, {});
  showAs('SpeakerListScreen', Gate);
  expect(await screen.findByText(content)).toBeOnTheScreen();

  AuthManager.getInstance().refreshACLCache(event.id, { isSpeakerLoginRequired: true });
  showAs('SpeakerListScreen', Gate);
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await act(async () => {
    await phone.logIn(ada);
    await phone.client.refetchQueries({ include: 'active' });
  });
  expect(await screen.findByText(content)).toBeOnTheScreen();
});

test('the offline screen gives way once the phone is online, for good', async () => {
  const Gate = withNetworkCheck(
    () => <Text>attendees</Text>,
    () => <Text>offline</Text>,
  );
  setNetworkState({ isInternetReachable: null });
  render(<Gate />);
  expect(await screen.findByText('offline')).toBeOnTheScreen();
  act(() => setNetworkState({ isInternetReachable: true }));
  expect(screen.getByText('attendees')).toBeOnTheScreen();
  act(() => setNetworkState({ isInternetReachable: false }));
  expect(screen.getByText('attendees')).toBeOnTheScreen();
});
