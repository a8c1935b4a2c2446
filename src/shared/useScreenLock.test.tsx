/*
 * Walks through a stack with one public and two private screens, and notes after each step whether
 * screenshots are forbidden. The two native functions are replaced by ones that set a flag.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { ZizaziVizeriNative } from '@/platform/shell/nativeModule';
import { useScreenLock } from './useScreenLock';

type Routes = { Guide: undefined; Attendees: undefined; Attendee: undefined };
const Stack = createNativeStackNavigator<Routes>();

function Private() {
  useScreenLock('Private');
  return null;
}

test('screenshots are forbidden while a private screen is focused', async () => {
  let isLocked = false;
  ZizaziVizeriNative.forbidScreenshots = async () => {
    isLocked = true;
  };
  ZizaziVizeriNative.allowScreenshots = async () => {
    isLocked = false;
  };
  const navigation = createNavigationContainerRef<Routes>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Guide">{() => null}</Stack.Screen>
        <Stack.Screen name="Attendees" component={Private} />
        <Stack.Screen name="Attendee" component={Private} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const locks: boolean[] = [];
  for (const go of [
    () => navigation.navigate('Attendees'),
    () => navigation.navigate('Attendee'),
    () => navigation.goBack(),
    () => navigation.goBack(),
  ]) {
    // The asynchronous `act` lets effects and pending promises settle before the flag is read.
    await act(async () => go());
    locks.push(isLocked);
  }
  // The second and third steps lead from one private screen to the other, so the lock must outlast
  // them. Only the return to the guide releases it.
  expect(locks).toEqual([true, true, true, false]);
});
