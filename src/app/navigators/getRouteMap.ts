import type { ScreenRoute } from '@/navigation/routeParams';
import { eventScreens } from '@/screens/eventScreensIndex';
import type { RouteMap } from './createStackNavigator';

/** The screens of these routes, from the table of all screens. */
export const getRouteMap = (names: readonly ScreenRoute[]): RouteMap =>
  Object.fromEntries(names.map((name) => [name, eventScreens[name]]));

/** The routes that the route table gives a navigator, in its order. */
export const getRouteNames = <Name extends string>({
  screens,
}: {
  screens: Record<Name, { name: Name }>;
}): Name[] => Object.values<{ name: Name }>(screens).map(({ name }) => name);
