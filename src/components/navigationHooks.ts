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

/** What screens do with navigation. The layer above declares which routes there are, and their parameters. */
export type ScreenNavigation = NavigationProp<ReactNavigation.RootParamList>;

const activeRouteOf = ({ routes, index }: NavigationState) => routes[index];

/** The name of the route that the caller stands on; nothing outside navigators. */
export const useRouteName = (): string | undefined => useContext(NavigationRouteContext)?.name;

export const useNavigation = (): ScreenNavigation => usePlatformNavigation<ScreenNavigation>();

/** The navigation of the caller's screen for callbacks that outlive a render. */
export function useNavigationRef(): RefObject<ScreenNavigation> {
  const navigation = useNavigation();
  const reference = useRef(navigation);
  reference.current = navigation;
  return reference;
}

/** Says whether the caller's screen is in front at that moment. Outside navigators everything is. */
export function useFocusCheck(): () => boolean {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}

/** Gives a function that takes the caller's screen away, also from behind others. Once it has gone, that does nothing. */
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

/** Calls back whenever people come to the caller's screen. */
export function useScreenFocus(callback: () => void): void {
  const navigation = useContext(NavigationContext);
  const latest = useRef(callback);
  latest.current = callback;
  useEffect(() => navigation?.addListener('focus', () => latest.current()), [navigation]);
}

/** The route that people see, at the deepest level of the whole app's navigation. */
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

/** The active route of the navigator on the caller's route, else of the navigator that holds the caller. */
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

/** For the screen's main list, which scrolls to its top when its tab is pressed again. */
export function useScrollToTopRef<Scrollable>(): RefObject<Scrollable | null> {
  const reference = useRef<Scrollable>(null);
  useScrollToTop(reference as Parameters<typeof useScrollToTop>[0]);
  return reference;
}
