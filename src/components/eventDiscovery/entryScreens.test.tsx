/*
 * Mounts each entry screen in a native stack and checks the last entry that was pushed to React
 * Native's `StatusBar`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StatusBar } from 'react-native';
import { showThemed } from '@/testing/showThemed';
import { EventCodeScreen } from './EventCodeScreen';
import { EventLaunchErrorScreen } from './EventLaunchErrorScreen';

const Stack = createNativeStackNavigator();

test.each([
  [
    'the access code',
    <EventCodeScreen key="code" isOffline={false} onSubmitForm={jest.fn()} onBackPress={jest.fn()} />,
  ],
  [
    'a failed launch',
    <EventLaunchErrorScreen key="error" header="Over" subheader="Gone" onClosePress={jest.fn()} />,
  ],
])('the clock of the phone is light on the dark screen of %s', async (_name, content) => {
  // `spyOn` returns the existing spy if the method is already spied on, so without `mockClear` the
  // second case could pass thanks to a call from the first.
  const ask = jest.spyOn(StatusBar, 'pushStackEntry').mockClear();
  await showThemed(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Entry">{() => content}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

  // Only the last call counts, and its other properties are ignored.
  expect(ask).toHaveBeenLastCalledWith(expect.objectContaining({ barStyle: 'light-content' }));
});
