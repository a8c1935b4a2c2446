/*
 * Mounts each entry screen in the app's own stack navigator and checks the status bars that
 * `readStatusBars` reports.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@/app/navigators/createStackNavigator';
import { readStatusBars } from '@/testing/readStatusBars';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { EventCodeScreen } from './EventCodeScreen';
import { EventLaunchErrorScreen } from './EventLaunchErrorScreen';

test.each([
  [
    'the event code',
    <EventCodeScreen key="code" isOffline={false} onSubmitForm={jest.fn()} onBackPress={jest.fn()} />,
  ],
  [
    'a launch error',
    <EventLaunchErrorScreen key="error" header="Over" subheader="Gone" onClosePress={jest.fn()} />,
  ],
])('the text of the status bar is light on the dark screen for %s', async (_name, content) => {
  // `screen` is a function that returns the component, hence the two arrows. The navigator is
  // built for each case because its content differs.
  const Stack = createStackNavigator({ Entry: { screen: () => () => content } });
  await renderWithTheme(
    <NavigationContainer>
      <Stack />
    </NavigationContainer>,
  );

  // Compares the whole array, so a missing or an additional status bar fails as well.
  expect(readStatusBars()).toEqual(['light']);
});
