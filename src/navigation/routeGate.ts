import type { NavigationAction } from '@react-navigation/native';
import { Logger } from '@/services/logging/logger';
import { getAppLivePreviewParams } from '@/services/settings/configuration';
import { findFullRoute, type NavigatorState } from './stateUtils';

// An organiser's live preview can be limited to some of the app's routes, by patterns in its parameters. Patterns are
// compared with the path template of a route, such as "schedule/sessions/:sessionId", or with an actual path, such as
// "schedule/sessions/S1". Outside of a preview, all routes open.

/** Wildcards in the preview's patterns. "*" matches any text within a path segment, "**" also across segments. */
const GLOBS = /\*\*|\*/g;
/** Wildcards for the comparison with an actual path, in which a parameter such as ":eventId" also matches any text. */
const GLOBS_AND_PARAMETERS = /\*\*|\*|:[^/]*/g;

const UNGATED_ACTIONS = ['COMPLETE_TRANSITION', 'SET_PARAMS', 'INIT'];

const logger = new Logger('navigation utils');

function matches(path: string, pattern: string, wildcards: RegExp): boolean {
  const expression = pattern.replace(wildcards, (part) => (part === '**' ? '.+' : '[^/]*'));
  try {
    return new RegExp(`^${expression}$`).test(path);
  } catch (error) {
    logger.warn(`${pattern} is not a valid route pattern`, error);
    return false;
  }
}

function isGateOpenForRoute(path: string, wildcards: RegExp): boolean {
  const { allowedRoutes, disabledRoutes } = getAppLivePreviewParams()?.navigation ?? {};
  const isIn = (patterns: string[]) => patterns.some((pattern) => matches(path, pattern, wildcards));
  const isOpen = (!allowedRoutes || isIn(allowedRoutes)) && !(disabledRoutes && isIn(disabledRoutes));
  if (!isOpen) logger.warn(`${path} is restricted and will not open`);
  return isOpen;
}

export const isGateOpenForNonParameterizedRoute = (path: string): boolean =>
  isGateOpenForRoute(path, GLOBS_AND_PARAMETERS);

/** Whether the live preview allows the action. `next` is the navigator's state after it. */
export function isGateOpenForAction({ type, payload }: NavigationAction, next: NavigatorState): boolean {
  const { params }: { params?: { modalContent?: unknown } } = payload ?? {};
  if (UNGATED_ACTIONS.includes(type) || params?.modalContent) return true;
  return isGateOpenForRoute(findFullRoute(next), GLOBS);
}
