// The app's modules may not load before the sandbox's address is known, so they are required where they are used.
import type { NavigationState, PartialRoute, Route } from '@react-navigation/native';
import { act } from '@testing-library/react-native/pure';

const getContainer = () =>
  (require('@/navigation/navigationRef') as typeof import('@/navigation/navigationRef')).navigationRef;

/** The routes in the app's table of screens. */
export const listScreens = () => Object.keys(require('@/screens/eventScreensIndex').eventScreens);

/** Collects the route of every screen that comes to the front, once the app has started. */
export function watchScreens(): ReadonlySet<string | undefined> {
  const routes = new Set<string | undefined>();
  beforeAll(() => {
    const container = getContainer();
    container.addListener('state', () => routes.add(container.getCurrentRoute()?.name));
  });
  return routes;
}

type Wanted = PartialRoute<Route<string>>;

let opened = 0;

/** The route with only its last one inside, at every depth: what lies beneath would be drawn for nothing. */
function keepLast({ state, ...route }: Wanted): Wanted {
  const last = state?.routes.at(-1);
  return last ? { ...route, state: { routes: [keepLast(last)] } } : route;
}

/** A navigator that stays gets a complete state. It would write its former one over a partial one. */
function showOnly(state: NavigationState, wanted: Wanted): NavigationState {
  const event = state.routes.find(({ name }) => name === 'PreflightNavigator' && name === wanted.name);
  const inside = wanted.state?.routes[0];
  const route =
    event && inside
      ? { ...event, state: showOnly(event.state as NavigationState, inside) }
      : { ...wanted, key: `address-${++opened}` };
  return { ...state, index: 0, routes: [route] };
}

/** Closes all screens for that of the address. An open event stays open for an address within it. */
export function openAddress(address: string): void {
  const { linkingConfig } = require('@/navigation/linkingConfig');
  const route = linkingConfig.getStateFromPath(address, linkingConfig.config)?.routes.at(-1);
  if (!route) throw new Error(`No screen has the address ${address}`);
  const container = getContainer();
  const state = container.getRootState();
  if (!state) throw new Error('The app shows no screen yet');
  act(() => container.resetRoot(showOnly(state, keepLast(route))));
}
