/*
 * Mounts a screen that reports its visible time in a real tab navigator, then moves a fake clock
 * while the user changes tabs, leaves the app and returns.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { setAppActive } from '@/platform/shell/appState.node';
import { useScreenDuration } from './screenTime';

const onDuration = jest.fn();

function Guide() {
  useScreenDuration(onDuration);
  return null;
}

const Tabs = createBottomTabNavigator<{ Guide: undefined; Schedule: undefined }>();

test('each period on the screen is reported once, without the time away from it', () => {
  // Must come before rendering, since the hook reads `Date.now()` on focus. With the fake clock,
  // the durations are exact.
  jest.useFakeTimers();
  const navigation = createNavigationContainerRef<{ Guide: undefined; Schedule: undefined }>();
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  render(
    <NavigationContainer ref={navigation}>
      <Tabs.Navigator>
        <Tabs.Screen name="Guide" component={Guide} />
        <Tabs.Screen name="Schedule">{() => null}</Tabs.Screen>
      </Tabs.Navigator>
    </NavigationContainer>,
  );

  pass(3000);
  act(() => navigation.navigate('Schedule'));
  pass(10_000);
  act(() => navigation.navigate('Guide'));
  pass(1000);
  // Ends the second period at 1000. The 60,000 that follow count nowhere, because a new period
  // starts only at the return.
  act(() => setAppActive(false));
  pass(60_000);
  act(() => setAppActive(true));
  pass(2000);
  // Ends the last period, at 2000, through the cleanup of the focus effect.
  screen.unmount();

  expect(onDuration.mock.calls).toEqual([[3000], [1000], [2000]]);
  jest.useRealTimers();
});
