import type { getStateFromPath, NavigationContainerRef, ParamListBase } from '@react-navigation/native';

type Container = NavigationContainerRef<ParamListBase>;

interface Linking {
  config?: Parameters<typeof getStateFromPath>[1];
  getStateFromPath: typeof getStateFromPath;
}

let app: { container: Container; linking: Linking } | undefined;

/** The app's container of screens, and how it reads addresses; nothing before the first screen. */
export const getNavigation = () => app;

Object.assign(globalThis, {
  // React Navigation tells its development tools of each container. The app's one is that with addresses.
  REACT_NAVIGATION_DEVTOOLS: {
    set(container: Container, { linking }: { linking: Linking }) {
      if (linking.config) app = { container, linking };
    },
  },
});
