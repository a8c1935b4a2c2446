import { StackActions } from '@react-navigation/native';
import { Logger } from '@/services/logging/logger';
import { dispatch, navigate, navigationRef } from '../navigationRef';
import type { EventKey, ParamsArgument, PreflightTarget, RouteName, RouteParams } from '../routeParams';
import { type EventScreenRoute, navigatorRoutes } from '../routes';

/** "REPLACE" shows the screen in place of the current one, any other mode on top of it. */
export type OpenMode = 'REPLACE' | (string & {});

export const logger = new Logger('NavigationManager');

const preflight = navigatorRoutes.PreflightNavigator.name;

/** The parameters that make a navigator show one of its screens. */
export const getNestedScreenParams = <Name extends RouteName>(
  screen: Name,
  ...[params]: ParamsArgument<Name>
) => ({
  screen,
  params: params as RouteParams[Name],
  pop: true,
});

/** Opens the event, unless it is open, and shows the target on its stack. */
export function showInEvent(event: EventKey, target: PreflightTarget): void {
  navigate(preflight, { ...event, ...target });
}

export function showInOpenEvent(target: PreflightTarget): void {
  const routes = navigationRef.current?.getRootState()?.routes;
  const { environment, eventId }: Partial<EventKey> =
    routes?.find(({ name }) => name === preflight)?.params ?? {};
  if (environment && eventId) showInEvent({ environment, eventId }, target);
  else logger.warn(`Can't open ${target.screen} while no event is open`);
}

export function pushEventScreenByRoute<Name extends EventScreenRoute>(
  eventId: string,
  route: Name,
  ...[params]: ParamsArgument<Name>
): void {
  navigate<EventScreenRoute>(route, { eventId, ...params });
}

export function replaceEventScreenByRoute<Name extends EventScreenRoute>(
  eventId: string,
  route: Name,
  ...[params]: ParamsArgument<Name>
): void {
  dispatch(StackActions.replace(route, { eventId, ...params }));
}

/** A new screen, also where the stack holds one of this route. A second press finds its own in front already. */
export function stackEventScreen<Name extends EventScreenRoute>(
  eventId: string,
  route: Name,
  params: RouteParams[Name],
): void {
  const front = navigationRef.current?.getCurrentRoute();
  const shown = new Map<string, unknown>(Object.entries(front?.params ?? {}));
  const isInFront =
    front?.name === route && Object.entries(params ?? {}).every(([name, value]) => shown.get(name) === value);
  if (!isInFront) dispatch(StackActions.push(route, { eventId, ...params }));
}

/** Only a screen that replaces another is told whether it has to lead back to the event guide. */
export function openInMode<Name extends EventScreenRoute>(
  eventId: string,
  route: Name,
  params: RouteParams[Name],
  mode: OpenMode | undefined,
  backToHome = false,
): void {
  if (mode === 'REPLACE') {
    replaceEventScreenByRoute<EventScreenRoute>(eventId, route, { ...params, backToHome });
  } else pushEventScreenByRoute<EventScreenRoute>(eventId, route, params);
}
