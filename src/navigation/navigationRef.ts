import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
} from '@react-navigation/native';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import type { ParamsArgument, RouteName } from './routeParams';
import { navigatorRoutes } from './routes';

/** The root navigation container, for what navigates without standing on a screen. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Whether the container takes navigations yet. The root navigator sets it back when it goes away. */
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

/** Whether people are in an event, and not among the screens that lead to one. */
export const isEventOpen = (): boolean =>
  navigationRef.current?.getRootState()?.routes.at(-1)?.name === navigatorRoutes.PreflightNavigator.name;

/** The focused navigator takes the action, else the nearest one around it that can. */
export function dispatch(action: NavigationAction): void {
  navigationRef.current?.dispatch(action);
}

/** Goes back to the route where a stack holds it already, else puts it on top. Does nothing too early. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>): void {
  if (isReadyRef.current) dispatch(CommonActions.navigate(name, params, { pop: true }));
}

export function navigateBack(): void {
  navigationRef.current?.goBack();
}

/** Leaves everything that is open for one route. */
export function resetRoot(name: keyof typeof navigatorRoutes): void {
  if (isReadyRef.current) navigationRef.resetRoot({ index: 0, routes: [{ name }] });
}
