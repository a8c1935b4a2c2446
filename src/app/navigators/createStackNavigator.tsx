import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, useContext } from 'react';
import type { CustomStackRouter } from '@/navigation/customRouters';
import type { CommonEventParams } from '@/navigation/routeParams';
import { useStatusBarOptions } from '@/platform/shell/statusBar';
import type { ScreenEntry } from '@/screens/eventScreensIndex';
import { ThemeContext } from '@/theme';
import { wrapInScreenBoundary } from '../shell/ScreenBoundary';

/** Screens of a stack, by route name. The first one is the initial screen, unless `initialRouteName` names another. */
export type RouteMap = Record<string, ScreenEntry>;

interface StackOptions {
  initialRouteName?: string;
  screenOptions?: NativeStackNavigationOptions;
  customRouter?: typeof CustomStackRouter;
}

const Stack = createNativeStackNavigator<Record<string, CommonEventParams | undefined>>();

function StackNavigator({
  routes,
  initialRouteName,
  screenOptions,
  customRouter,
}: StackOptions & { routes: RouteMap }) {
  const { base: backgroundColor } = useContext(ThemeContext).theme.colors;
  const statusBar = useStatusBarOptions();
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      UNSTABLE_router={customRouter}
      screenLayout={wrapInScreenBoundary}
      screenOptions={{
        headerShown: false,
        contentStyle: { backgroundColor },
        ...statusBar,
        ...screenOptions,
      }}
    >
      {Object.entries(routes).map(([name, { screen, options = {} }]) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={screen}
          options={({ route }) =>
            route.params?.stackAnimation === 'none' ? { animation: 'none', ...options } : options
          }
        />
      ))}
    </Stack.Navigator>
  );
}

/** Creates a stack without headers, since its screens render their own. Each screen has its own error boundary. */
export const createStackNavigator =
  (routes: RouteMap, options?: StackOptions): ComponentType =>
  () => <StackNavigator routes={routes} {...options} />;
