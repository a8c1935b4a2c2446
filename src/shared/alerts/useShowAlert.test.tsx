import { NavigationContainer, type RouteProp, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { CustomStackRouter } from '@/navigation/customRouters';
import { navigationRef } from '@/navigation/navigationRef';
import { wait } from '@/services/wait';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { EventAlerts } from './alertQueue';
import { DIALOG_CLOSE_DURATION_MS } from './runAfterDialogCloses';
import { useShowAlert } from './useShowAlert';

jest.mock('@/platform/device/operatingSystem', () => ({ operatingSystem: 'ios' }));

type Routes = {
  Guide: undefined;
  Directory: undefined;
  Event: undefined;
  Login: undefined;
  NotificationClickHandler: undefined;
  FadeInContent: { modalContent: ReactNode };
};
const Stack = createNativeStackNavigator<Routes>();

let alerts: ReturnType<typeof useShowAlert>;

function Session() {
  alerts = useShowAlert();
  return null;
}

const Guide = () => (
  <EventAlerts>
    <Session />
  </EventAlerts>
);

const ModalContent = ({ route }: { route: RouteProp<Routes, 'FadeInContent'> }) => route.params.modalContent;

const Event = () => (
  <Stack.Navigator>
    <Stack.Screen name="Guide" component={Guide} />
    <Stack.Screen name="Login">{() => null}</Stack.Screen>
    <Stack.Screen name="FadeInContent" component={ModalContent} />
  </Stack.Navigator>
);

const tell = (bodyText: string) => act(async () => alerts.showErrorAlert({ bodyText }));

test('alerts open one after the other, without duplicates, and not after their event has closed', async () => {
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Guide" component={Guide} />
          <Stack.Screen name="Directory">{() => null}</Stack.Screen>
          <Stack.Screen name="NotificationClickHandler">{() => null}</Stack.Screen>
          <Stack.Screen name="FadeInContent" component={ModalContent} />
        </Stack.Navigator>
      </NavigationContainer>
    </RuntimeConfigProvider>,
  );
  for (const missing of ['coffee', 'tea', 'coffee', 'tea']) await tell(`No ${missing}`);
  expect(screen.queryByText('No tea')).toBeNull();
  const ok = screen.getByText('OK');
  await act(async () => {
    fireEvent.press(ok);
    fireEvent.press(ok);
  });
  expect(screen.queryByText('No coffee')).toBeNull();
  expect(await screen.findByText('No tea')).toBeOnTheScreen();

  await act(async () => navigationRef.dispatch(StackActions.push('NotificationClickHandler')));
  await tell('No milk');
  await act(() => wait(2 * DIALOG_CLOSE_DURATION_MS));
  expect(navigationRef.getCurrentRoute()?.name).toBe('NotificationClickHandler');
  await act(async () => navigationRef.dispatch(StackActions.replace('Directory')));
  expect(await screen.findByText('No milk')).toBeOnTheScreen();

  await tell('No water');
  await act(async () => navigationRef.resetRoot({ routes: [{ name: 'Directory' }] }));
  await act(() => wait(2 * DIALOG_CLOSE_DURATION_MS));
  expect(navigationRef.getCurrentRoute()?.name).toBe('Directory');
});

test('an alert waits until a full-screen page has closed', async () => {
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Event" component={Event} />
        </Stack.Navigator>
      </NavigationContainer>
    </RuntimeConfigProvider>,
  );
  await act(async () => navigationRef.dispatch(StackActions.push('Login')));
  await act(() => wait(2 * DIALOG_CLOSE_DURATION_MS));
  await act(async () => {
    navigationRef.goBack();
    alerts.showErrorAlert({ bodyText: 'The session is full' });
  });
  expect(screen.queryByText('The session is full')).toBeNull();
  expect(await screen.findByText('The session is full')).toBeOnTheScreen();
});

test('on an iPhone, an alert opens again over a new page, unless it asks about the one before', async () => {
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator UNSTABLE_router={CustomStackRouter}>
          <Stack.Screen name="Guide" component={Guide} />
          <Stack.Screen name="Directory">{() => null}</Stack.Screen>
          <Stack.Screen name="FadeInContent" component={ModalContent} />
        </Stack.Navigator>
      </NavigationContainer>
    </RuntimeConfigProvider>,
  );
  const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
  await tell('Your message was not sent');
  await act(async () => navigationRef.dispatch(StackActions.push('Directory')));
  expect(openRoutes()).toEqual(['Guide', 'Directory']);
  fireEvent.press(await screen.findByText('OK'));
  expect(openRoutes()).toEqual(['Guide', 'Directory']);

  await act(async () => alerts.showErrorAlert({ bodyText: 'Remove this session?', isAboutPage: true }));
  expect(await screen.findByText('Remove this session?')).toBeOnTheScreen();
  await act(async () => navigationRef.dispatch(StackActions.push('Directory')));
  await act(() => wait(2 * DIALOG_CLOSE_DURATION_MS));
  expect(openRoutes()).toEqual(['Guide', 'Directory', 'Directory']);
});
