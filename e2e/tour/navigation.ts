import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type {
  LinkingOptions,
  NavigationContainerRef,
  NavigationState,
  ParamListBase,
} from '@react-navigation/native';
import type { BrowserContext, JSHandle, Page } from 'playwright-core';

interface AppNavigation {
  container: NavigationContainerRef<ParamListBase>;
  linking: Required<LinkingOptions<ParamListBase>>;
}

declare const appNavigation: AppNavigation;

/**
 * Stores the app's navigation in a global variable at each start, through React Navigation's hook for developer
 * tools.
 */
export async function exposeNavigation(phone: BrowserContext): Promise<void> {
  await phone.addInitScript(`
    globalThis.REACT_NAVIGATION_DEVTOOLS = {
      set(container, { linking }) {
        // The header demo has its own container, without a linking configuration.
        if (linking.config) globalThis.appNavigation = { container, linking };
      },
    };
  `);
}

/** Shows the same screen as a start at the path, but much faster: the app keeps running, and its event stays open. */
export function openPath(page: Page, path: string): Promise<void> {
  return page.evaluate((path) => {
    const { container, linking } = appNavigation;
    const route = linking.getStateFromPath(path, linking.config)?.routes.at(-1);
    if (!route) throw new Error(`No screen has the path ${path}`);
    const open = container.getRootState()?.routes.find(({ name }) => name === route.name);
    container.resetRoot({ routes: [Object.assign(route, { key: open?.key })] });
  }, path);
}

/** Records the route of every screen that becomes visible from now on. */
export const watchRoutes = (page: Page): Promise<JSHandle<unknown[]>> =>
  page.evaluateHandle(() => {
    const { container } = appNavigation;
    const routes: unknown[] = [];
    container.addListener('state', () => routes.push(container.getCurrentRoute()?.name));
    return routes;
  });

/** Returns the routes of the visible screen and of the navigators around it. */
export function readShownRoutes(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const shown: string[] = [];
    let state: NavigationState | undefined = appNavigation.container.getRootState();
    while (state) {
      const route: NavigationState['routes'][number] | undefined = state.routes[state.index];
      if (route) shown.push(route.name);
      state = route?.state as NavigationState | undefined;
    }
    return shown;
  });
}

/**
 * Returns the routes in the app's table of screens. Parses its source, since the module can't be loaded outside of
 * the app.
 */
export function listScreenRoutes(): string[] {
  const table = readFileSync(join(__dirname, '../../src/screens/eventScreensIndex.ts'), 'utf8');
  return table.match(/(?<=^ {2})[A-Z]\w+(?=: )/gm) ?? [];
}
