import type {
  LinkingOptions,
  NavigationContainerRef,
  NavigationState,
  ParamListBase,
} from '@react-navigation/native';
import type { BrowserContext, Page } from 'playwright-core';

interface AppNavigation {
  container: NavigationContainerRef<ParamListBase>;
  linking: Required<LinkingOptions<ParamListBase>>;
}

declare const appNavigation: AppNavigation;

/** Has the app hand over its navigation at each start, the way it does to React Navigation's developer tools. */
export async function reachNavigation(phone: BrowserContext): Promise<void> {
  await phone.addInitScript(`
    globalThis.REACT_NAVIGATION_DEVTOOLS = {
      set: (container, { linking }) => (globalThis.appNavigation = { container, linking }),
    };
  `);
}

/** Shows what a start at the address would, but in a moment: the app keeps running, and its event stays open. */
export function openAddress(page: Page, address: string): Promise<void> {
  return page.evaluate((path) => {
    const { container, linking } = appNavigation;
    const route = linking.getStateFromPath(path, linking.config)?.routes[0];
    if (!route) throw new Error(`No screen has the address ${path}`);
    const open = container.getRootState()?.routes.find(({ name }) => name === route.name);
    container.resetRoot({ routes: [Object.assign(route, { key: open?.key })] });
  }, address);
}

export interface Routes {
  /** The screen in front, and the navigators around it. */
  shown: string[];
  /** All that these navigators could show. */
  offered: string[];
}

export function readRoutes(page: Page): Promise<Routes> {
  return page.evaluate(() => {
    const routes: Routes = { shown: [], offered: [] };
    let state: NavigationState | undefined = appNavigation.container.getRootState();
    while (state) {
      const route: NavigationState['routes'][number] | undefined = state.routes[state.index];
      routes.offered = routes.offered.concat(state.routeNames);
      if (route) routes.shown.push(route.name);
      state = route?.state as NavigationState | undefined;
    }
    return routes;
  });
}
