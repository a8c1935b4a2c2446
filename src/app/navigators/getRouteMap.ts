import type { ScreenRoute } from '@/navigation/routeParams';
import { eventScreens } from '@/screens/eventScreensIndex';
import type { RouteMap } from './createStackNavigator';

/** Returns the screens of these routes, from the table of all screens. */
export const getRouteMap = (names: readonly ScreenRoute[]): RouteMap =>
  Object.fromEntries(names.map((name) => [name, eventScreens[name]]));

/** Returns the names of a navigator's routes, in the order of the route table. */
export const getRouteNames = <Name extends string>({
  screens,
}: {
  screens: Record<Name, { name: Name }>;
}): Name[] => Object.values<{ name: Name }>(screens).map(({ name }) => name);
