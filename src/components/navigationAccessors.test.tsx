import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import {
  useIsFirstRouteInParent,
  useNavigationActiveRouteName,
  useNavigationChildRouteName,
  useNavigationParams,
  useNavigationRef,
  useRouteName,
} from './navigationAccessors';

const Outer = createNativeStackNavigator();
const Inner = createNativeStackNavigator();

let navigate: (name: string, params?: object) => void = () => undefined;

function Probe() {
  const [sessionId, from] = useNavigationParams<[string, string]>(['sessionId', 'from']);
  const navigation = useNavigationRef();
  navigate = (name, params) => navigation.current.navigate(name, params);
  const facts = [useRouteName(), useIsFirstRouteInParent(), useNavigationChildRouteName(), sessionId, from];
  return <Text testID="probe">{facts.join(' ')}</Text>;
}

function Event() {
  return (
    <>
      <Text testID="frame">{`${useNavigationChildRouteName()} ${useNavigationActiveRouteName()}`}</Text>
      <Inner.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Inner.Screen name="Guide" component={Probe} />
        <Inner.Screen name="SessionDetail" component={Probe} />
      </Inner.Navigator>
    </>
  );
}

test('tell screens and their frames where people are', async () => {
  render(
    <NavigationContainer>
      <Outer.Navigator>
        <Outer.Screen name="Event" component={Event} />
      </Outer.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByTestId('probe')).toHaveTextContent('Guide true Guide');

  await act(async () => navigate('SessionDetail', { sessionId: 's1', from: 'guide' }));
  expect(screen.getByText('SessionDetail false SessionDetail s1 guide')).toBeOnTheScreen();
  expect(screen.getByTestId('frame')).toHaveTextContent('SessionDetail SessionDetail');
});
