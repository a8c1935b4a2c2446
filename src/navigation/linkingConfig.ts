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

/** Nor with a slash at the end, which an optional parameter leaves when it is missing. */
const withoutQuery = (path: string) => path.replace(/\?.*/s, '').replace(/(.)\/$/, '$1');

/** Makes every address under the prefix open its screen. */
export const linkingConfig = {
  prefixes: [URL_PREFIX],
  config: { initialRouteName: navigatorRoutes.EventSearchNavigator.name, screens: toPaths(navigatorRoutes) },
  // A query would become parameters: anybody's link could then choose the page that a login shows.
  getStateFromPath: (path, config) => getStateFromPath(withoutQuery(path), config),
  // Nor do parameters, among which are a login's secrets, belong in a browser's history.
  getPathFromState: (state, config) => withoutQuery(getPathFromState(state, config)),
} satisfies LinkingOptions<ParamListBase>;
