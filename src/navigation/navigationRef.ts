import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
} from '@react-navigation/native';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import type { ParamsArgument, RouteName } from './routeParams';
import { navigatorRoutes } from './routes';

/** Ref to the root navigation container, for code outside of screens. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Whether the container is ready to navigate. The root navigator resets this when it unmounts. */
export const isReadyRef = { current: false };

export function onNavigationReady(): void {
  isReadyRef.current = true;
  broadcaster.send(broadcastEvents.NAVIGATION_READY, navigationRef);
}

export const waitForNavigation = () =>
  new Promise<void>((resolve) => {
    if (isReadyRef.current) return resolve();
    const unsubscribe = broadcaster.subscribe(broadcastEvents.NAVIGATION_READY, () => {
      unsubscribe?.();
      resolve();
    });
  });

/** Whether an event is in front, not the screens that lead to one. */
export const isEventOpen = (): boolean =>
  navigationRef.current?.getRootState()?.routes.at(-1)?.name === navigatorRoutes.PreflightNavigator.name;

/** Dispatches the action to the focused navigator, or to the nearest one around it that can handle the action. */
export function dispatch(action: NavigationAction): void {
  navigationRef.current?.dispatch(action);
}

/**
 * Returns to the route if the stack already contains it, otherwise pushes it. Does nothing until the container is
 * ready.
 */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  if (isReadyRef.current) dispatch(CommonActions.navigate(name, params, { pop: true }));
}

export function navigateBack(): void {
  navigationRef.current?.goBack();
}

/** Closes all open screens, and shows the route. */
export function resetRoot(name: keyof typeof navigatorRoutes): void {
  if (isReadyRef.current) navigationRef.resetRoot({ index: 0, routes: [{ name }] });
}
