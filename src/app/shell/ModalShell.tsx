import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { useStatusBarOptions } from '@/platform/shell/statusBar';
import { DefaultLocaleProvider } from '../startup/DefaultLocaleProvider';

const Stack = createNativeStackNavigator<{ Screen: undefined }>();

/** Provides texts and a navigator for a full-screen message while the app's own navigators aren't mounted. */
export function ModalShell({ children }: { children: ReactNode }) {
  const statusBar = useStatusBarOptions();
  return (
    <DefaultLocaleProvider>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ presentation: 'modal', headerShown: false, ...statusBar }}>
          <Stack.Screen name="Screen">{() => children}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </DefaultLocaleProvider>
  );
}
