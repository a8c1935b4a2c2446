import type { NavigationState, PartialRoute, PartialState, Route } from '@react-navigation/native';
import { phone } from './phone';
import { waitForResult } from './screen';

type AnyState = NavigationState | PartialState<NavigationState>;
type Wanted = PartialRoute<Route<string>>;

const getNavigation = () => phone.native.getNavigation();

function getOpenNavigation() {
  const navigation = getNavigation();
  const state = navigation?.container.getRootState();
  if (!navigation || !state) throw new Error('The app shows no screen yet');
  return { ...navigation, state };
}

const EVENT = 'PreflightNavigator';

export const isInEvent = (): boolean => getOpenNavigation().state.routes.at(-1)?.name === EVENT;

/** Records all routes of the app's navigators, and which of them have been visible. */
export function watchScreens() {
  const known = new Set<string>();
  const seen = new Set<string>();
  const addRoutes = (state: AnyState | undefined): void => {
    if (!state) return;
    for (const name of state.routeNames ?? []) known.add(name);
    const front = state.routes[state.index ?? state.routes.length - 1];
    if (!front) return;
    seen.add(front.name);
    addRoutes(front.state);
  };
  return {
    async start() {
      const { container } = await waitForResult('The app has no screens', getNavigation);
      const addCurrentRoutes = () => addRoutes(container.getRootState());
      container.addListener('state', addCurrentRoutes);
      addCurrentRoutes();
    },
    listUnseen: () => [...known].filter((name) => !seen.has(name)).sort(),
  };
}

/**
 * Navigates, and waits until the new screens are rendered. Until then, a press would find the buttons of the old
 * ones.
 */
async function change(act: (open: ReturnType<typeof getOpenNavigation>) => void): Promise<void> {
  const open = getOpenNavigation();
  let isDrawn = false;
  const unsubscribe = open.container.addListener('state', () => {
    isDrawn = true;
  });
  act(open);
  await waitForResult('The app stays where it is', () => isDrawn);
  unsubscribe();
}

let openedPaths = 0;

/**
 * Returns the route with only the last nested route at each level. The screens beneath it would be rendered for
 * nothing.
 */
function keepLast({ state, ...route }: Wanted): Wanted {
  const last = state?.routes.at(-1);
  return last ? { ...route, state: { routes: [keepLast(last)] } } : route;
}

/**
 * Returns the state with only the wanted route. An open event keeps its navigator, which needs a complete state: it
 * would overwrite a partial one with its former state.
 */
function showOnly(state: NavigationState, wanted: Wanted): NavigationState {
  const event = state.routes.find(({ name }) => name === EVENT && name === wanted.name);
  const inside = wanted.state?.routes[0];
  const route =
    event && inside
      ? { ...event, state: showOnly(event.state as NavigationState, inside) }
      : { ...wanted, key: `path-${++openedPaths}` };
  return { ...state, index: 0, routes: [route] };
}

/**
 * Replaces all open screens with the one at the path. If both the old and the new screen belong to the event, the
 * event's navigator stays, and only the screens in it are replaced.
 */
export const openPath = (path: string): Promise<void> =>
  change(({ container, linking, state }) => {
    const route = linking.getStateFromPath(path, linking.config)?.routes.at(-1);
    if (!route) throw new Error(`No screen has the path ${path}`);
    container.resetRoot(showOnly(state, keepLast(route)));
  });

/** Opens a screen on top of the visible one, or goes back to it if it is already open. */
export const navigate = (name: string, params?: object): Promise<void> =>
  change(({ container }) => container.dispatch({ type: 'NAVIGATE', payload: { name, params, pop: true } }));

export const goBack = (): Promise<void> => change(({ container }) => container.goBack());
