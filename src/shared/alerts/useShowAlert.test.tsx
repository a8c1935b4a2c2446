import { NavigationContainer, type RouteProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { defaultRuntimeConfig, RuntimeConfigProvider } from '@/theme';
import { useShowAlert } from './useShowAlert';

type Routes = { Guide: undefined; FadeInContent: { modalContent: ReactNode } };
const Stack = createNativeStackNavigator<Routes>();

let alerts: ReturnType<typeof useShowAlert>;

function Guide() {
  alerts = useShowAlert();
  return null;
}

const ModalContent = ({ route }: { route: RouteProp<Routes, 'FadeInContent'> }) => route.params.modalContent;

test('an error is told over the screen until people have read it', async () => {
  render(
    <RuntimeConfigProvider config={defaultRuntimeConfig}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Guide" component={Guide} />
          <Stack.Screen name="FadeInContent" component={ModalContent} />
        </Stack.Navigator>
      </NavigationContainer>
    </RuntimeConfigProvider>,
  );
  await act(async () => alerts.showErrorAlert({ bodyText: 'No coffee' }));
  expect(screen.getByText('No coffee')).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByText('OK')));
  expect(screen.queryByText('No coffee')).toBeNull();
});
