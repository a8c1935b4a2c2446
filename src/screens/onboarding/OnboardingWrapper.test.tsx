import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { navigationRef } from '@/navigation/navigationRef';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { OnboardingContext, OnboardingWrapper } from './OnboardingWrapper';

const Stack = createNativeStackNavigator();
const Blank = () => null;

let close: () => void;

function Page() {
  close = useContext(OnboardingContext).onDone;
  return null;
}

const Wizard = () => (
  <Stack.Navigator>
    <Stack.Screen name="OnboardingStep4">
      {() => (
        <OnboardingWrapper defaultCurrentPage={4} sharedData={{}}>
          <Page />
        </OnboardingWrapper>
      )}
    </Stack.Screen>
  </Stack.Navigator>
);

test('a double press closes the wizard and leaves the event open', async () => {
  const routes = [{ name: 'Events' }, { name: 'EventNavigator' }, { name: 'OnboardingNavigator' }];
  renderWithTheme(
    <NavigationContainer ref={navigationRef} initialState={{ routes }}>
      <Stack.Navigator>
        <Stack.Screen name="Events" component={Blank} />
        <Stack.Screen name="EventNavigator" component={Blank} />
        <Stack.Screen name="OnboardingNavigator" component={Wizard} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('4/4');

  await act(async () => {
    close();
    close();
  });
  expect(navigationRef.getCurrentRoute()?.name).toBe('EventNavigator');
});
