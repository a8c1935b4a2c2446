import { StackActions } from '@react-navigation/native';
import type { EventKey } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { dispatch, navigate, navigationRef } from '../navigationRef';
import type { ParamsArgument, PreflightTarget, RouteName, RouteParams } from '../routeParams';
import { type EventScreenRoute, navigatorRoutes } from '../routes';

/** "REPLACE" replaces the current screen with the new one. Any other mode shows the new screen on top of it. */
export type OpenMode = 'REPLACE' | (string & {});

export const logger = new Logger('NavigationManager');

const preflight = navigatorRoutes.PreflightNavigator.name;

/** Returns the parameters with which a navigator opens one of its screens. */
export const getNestedScreenParams = <Name extends RouteName>(
  screen: Name,
  ...[params]: ParamsArgument<Name>
) => ({
  screen,
  params: params as RouteParams[Name],
  pop: true,
});

/** Shows the target on the event's stack. Opens the event first if it isn't open. */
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

/**
 * Pushes a new screen, even if the stack already has one with the same route, such as another attendee's details. Does
 * nothing if the current screen has the same route and the same params, as after a double tap.
 */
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

/**
 * Opens a screen of the event. `backToHome` gives it a button that leads back to the event guide, and only has an
 * effect with the mode "REPLACE".
 */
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
