import {
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
  type ParamListBase,
  type PathConfigMap,
} from '@react-navigation/native';
import { type NavigatorRecord, navigatorRoutes, URL_PREFIX } from './routes';

const toPaths = (screens: NavigatorRecord['screens']): PathConfigMap<ParamListBase> =>
  Object.fromEntries(
    Object.entries(screens).map(([name, route]) => [
      name,
      'screens' in route
        ? { path: route.path, initialRouteName: route.initialRouteName, screens: toPaths(route.screens) }
        : route.path,
    ]),
  );

/** Removes the query, and the final slash that an omitted optional parameter leaves. */
const withoutQuery = (path: string) => path.replace(/\?.*/s, '').replace(/(.)\/$/, '$1');

/** Maps URLs with the app's scheme to screens, for React Navigation. */
export const linkingConfig = {
  prefixes: [URL_PREFIX],
  config: { initialRouteName: navigatorRoutes.EventSearchNavigator.name, screens: toPaths(navigatorRoutes) },
  // Drops the query, which would become route parameters: any link could then set the page that a login shows.
  getStateFromPath: (path, config) => getStateFromPath(withoutQuery(path), config),
  // Drops parameters that aren't in the path. They include secrets of the login, which don't belong in a browser's
  // history.
  getPathFromState: (state, config) => withoutQuery(getPathFromState(state, config)),
} satisfies LinkingOptions<ParamListBase>;
