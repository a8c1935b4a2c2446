/*
 * Checks where the hook finds its style tables: an explicit key wins over the route name, and the
 * default tables serve when neither has its own. Each case renders inside a route and a styles
 * provider.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { StylesProvider } from './contexts';
import { getRuntimeConfig } from './runtimeConfig';
import { useStylesContext } from './useStylesContext';

const icons = (height: number) => ({ icons: { small: { height } } });
/**
 * The heights 1 and 2 differ from the default of 13, so the height alone shows which table was
 * found.
 */
const { styles } = getRuntimeConfig({ styles: { SessionDetail: icons(1), venueMap: icons(2) } });

test.each([
  ['the key', 'venueMap', 'SessionDetail', 2],
  ['the route', '', 'SessionDetail', 1],
  ['neither, on a route without own tables', undefined, 'MeScreen', 13],
  ['neither, outside navigators', undefined, undefined, 13],
])('finds the style tables by %s', (_, key, routeName, height) => {
  const route = routeName ? { key: routeName, name: routeName } : undefined;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationRouteContext value={route}>
      <StylesProvider styles={styles}>{children}</StylesProvider>
    </NavigationRouteContext>
  );
  const { result, rerender } = renderHook(() => useStylesContext(key), { wrapper });
  const first = result.current;
  expect(first.styles.icons.small.height).toBe(height);
  rerender({});
  // `toBe` compares identity: an unchanged key must return the same memoized object after a
  // rerender.
  expect(result.current).toBe(first);
});
