import type { getStateFromPath, NavigationContainerRef, ParamListBase } from '@react-navigation/native';

type Container = NavigationContainerRef<ParamListBase>;

interface Linking {
  config?: Parameters<typeof getStateFromPath>[1];
  getStateFromPath: typeof getStateFromPath;
}

let app: { container: Container; linking: Linking } | undefined;

/** Returns the app's navigation container and its linking options, or undefined before the first screen. */
export const getNavigation = () => app;

Object.assign(globalThis, {
  // React Navigation registers each container for its developer tools. The app's main container is the one with a
  // linking configuration.
  REACT_NAVIGATION_DEVTOOLS: {
    set(container: Container, { linking }: { linking: Linking }) {
      if (linking.config) app = { container, linking };
    },
  },
});
