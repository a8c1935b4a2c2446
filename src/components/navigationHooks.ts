import {
  CommonActions,
  getFocusedRouteNameFromRoute,
  type NavigationContainerRef,
  NavigationContainerRefContext,
  NavigationContext,
  type NavigationProp,
  NavigationRouteContext,
  type NavigationState,
  type ParamListBase,
  useNavigation as usePlatformNavigation,
  useNavigationState as usePlatformNavigationState,
  useScrollToTop,
} from '@react-navigation/native';
import { type RefObject, useCallback, useContext, useEffect, useRef, useSyncExternalStore } from 'react';

/** The `navigation` object of a screen. `src/navigation` declares the routes and their parameters. */
export type ScreenNavigation = NavigationProp<ReactNavigation.RootParamList>;

const activeRouteOf = ({ routes, index }: NavigationState) => routes[index];

/** Returns the name of the route that renders the caller, or undefined outside navigators. */
export const useRouteName = (): string | undefined => useContext(NavigationRouteContext)?.name;

export const useNavigation = (): ScreenNavigation => usePlatformNavigation<ScreenNavigation>();

/** Returns a ref to the `navigation` object of the caller's screen, for callbacks that outlive a render. */
export function useNavigationRef(): RefObject<ScreenNavigation> {
  const navigation = useNavigation();
  const reference = useRef(navigation);
  reference.current = navigation;
  return reference;
}

/**
 * Returns a function that tells whether the caller's screen has the focus. Outside navigators, the function returns
 * true.
 */
export function useFocusCheck(): () => boolean {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}

/**
 * Returns a function that removes the caller's screen, even from below other screens. If the screen is already gone,
 * the function does nothing.
 */
export function useLeaveScreen(): () => void {
  const navigation = useNavigation();
  const source = useContext(NavigationRouteContext)?.key;
  return () => {
    const { key: target, routes } = navigation.getState();
    if (routes.some(({ key }) => key === source)) {
      navigation.dispatch({ ...CommonActions.goBack(), source, target });
    }
  };
}

/** Calls back each time the caller's screen gets the focus. */
export function useScreenFocus(callback: () => void): void {
  const navigation = useContext(NavigationContext);
  const latest = useRef(callback);
  latest.current = callback;
  useEffect(() => navigation?.addListener('focus', () => latest.current()), [navigation]);
}

/** Returns the name of the focused route at the deepest level of the whole app's navigation. */
export function useNavigationActiveRouteName(): string | undefined {
  const container = useContext(NavigationContainerRefContext) as
    | NavigationContainerRef<ParamListBase>
    | undefined;
  const subscribe = useCallback(
    (onChange: () => void) => container?.addListener('state', onChange) ?? (() => undefined),
    [container],
  );
  return useSyncExternalStore(subscribe, () => container?.getCurrentRoute()?.name);
}

/**
 * Returns the name of the focused route inside the caller's screen. If the screen contains no navigator, returns the
 * focused route of the navigator around the screen.
 */
export function useNavigationChildRouteName(): string | undefined {
  const ownKey = useContext(NavigationRouteContext)?.key;
  return usePlatformNavigationState((state) => {
    const own = state.routes.find(({ key }) => key === ownKey);
    return (own && getFocusedRouteNameFromRoute(own)) ?? activeRouteOf(state)?.name;
  });
}

export function useIsFirstRouteInParent(): boolean {
  const ownKey = useContext(NavigationRouteContext)?.key;
  return usePlatformNavigationState((state) => state.routes[0]?.key === ownKey);
}

/** Returns a ref for the screen's main list, which scrolls to the top when the user presses its tab again. */
export function useScrollToTopRef<Scrollable>(): RefObject<Scrollable | null> {
  const reference = useRef<Scrollable>(null);
  useScrollToTop(reference as Parameters<typeof useScrollToTop>[0]);
  return reference;
}
