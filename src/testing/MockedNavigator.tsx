import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

interface Props {
  component: ComponentType;
  params?: Record<string, unknown>;
}

const Stack = createNativeStackNavigator<{ MockedScreen: Record<string, unknown> }>();

/** Room for a component that reads navigation and is drawn on its own. */
export function MockedNavigator({ component, params = {} }: Props) {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="MockedScreen" component={component} initialParams={params} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
