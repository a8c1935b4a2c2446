/*
 * Creates a native stack with the login screen and the modals that can open on top of it. Its
 * screens are laid out by inScreenBoundary, and the native header is hidden by default.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { loginNavigator } from '@/navigation/routes';
import { LoginScreen } from '@/screens/login/LoginScreen';
import { inScreenBoundary } from '../shell/ScreenBoundary';
import { modalContentRoutes } from './modalContentRoutes';

const Stack = createNativeStackNavigator();

export function LoginNavigator() {
  return (
    <Stack.Navigator screenLayout={inScreenBoundary} screenOptions={{ headerShown: false }}>
      <Stack.Screen name={loginNavigator.screens.LoginNameChallenge.name} component={LoginScreen} />
      {modalContentRoutes.map((route) => (
        <Stack.Screen key={route.name} {...route} />
      ))}
    </Stack.Navigator>
  );
}
