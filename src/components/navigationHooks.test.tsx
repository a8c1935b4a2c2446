import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import {
  useIsFirstRouteInParent,
  useNavigationActiveRouteName,
  useNavigationChildRouteName,
  useNavigationRef,
  useRouteName,
} from './navigationHooks';

const Outer = createNativeStackNavigator();
const Inner = createNativeStackNavigator();

let openSession: () => void;

function Probe() {
  const navigation = useNavigationRef();
  openSession = () => navigation.current.navigate('SessionDetail', { sessionId: 's1' });
  const facts = [useRouteName(), useIsFirstRouteInParent(), useNavigationChildRouteName()];
  return <Text testID="probe">{facts.join(' ')}</Text>;
}

function Event() {
  const navigationChildRouteName = useNavigationChildRouteName();
  const navigationActiveRouteName = useNavigationActiveRouteName();
  return (
    <>
      <Text testID="frame">{`${navigationChildRouteName} ${navigationActiveRouteName}`}</Text>
      <Inner.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Inner.Screen name="Guide" component={Probe} />
        <Inner.Screen name="SessionDetail" component={Probe} />
      </Inner.Navigator>
    </>
  );
}

test('screens and the components around them get the names of the current routes', async () => {
  render(
    <NavigationContainer>
      <Outer.Navigator>
        <Outer.Screen name="Event" component={Event} />
      </Outer.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByTestId('probe')).toHaveTextContent('Guide true Guide');

  await act(async () => openSession());
  expect(screen.getByText('SessionDetail false SessionDetail')).toBeOnTheScreen();
  expect(screen.getByTestId('frame')).toHaveTextContent('SessionDetail SessionDetail');
});
