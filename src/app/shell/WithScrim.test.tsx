import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigationRef } from '@/navigation/navigationRef';
import { WithScrim } from './WithScrim';

const Stack = createNativeStackNavigator();
const currentRoute = () => navigationRef.getCurrentRoute()?.name;

test('shows its element until the user taps below it, and closes if it gets anything else', async () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Guide">{() => null}</Stack.Screen>
        <Stack.Screen name="WithScrim" component={WithScrim} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const open = (ModalComponent: unknown) =>
    act(async () => navigationRef.navigate('WithScrim', { ModalComponent }));

  await open(<Text>Seven stamps</Text>);
  expect(screen.getByText('Seven stamps')).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByTestId('Component-closeModal')));
  expect(currentRoute()).toBe('Guide');

  await open('a text from a link');
  expect(currentRoute()).toBe('Guide');
});
