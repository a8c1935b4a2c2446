import { getAppLivePreviewParams } from '@/services/configuration';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('navigation utils');

/** "*" and a parameter such as ":eventId" stand for anything inside a segment, "**" for anything at all. */
function matches(path: string, pattern: string): boolean {
  const expression = pattern.replace(/\*\*|\*|:[^/]*/g, (part) => (part === '**' ? '.+' : '[^/]*'));
  return new RegExp(`^${expression}$`).test(path);
}

/** Where the address may be opened: a planner's live preview can be limited to some of the app. */
export function isGateOpenForNonParameterizedRoute(path: string): boolean {
  const { allowedRoutes, disabledRoutes } = getAppLivePreviewParams()?.navigation ?? {};
  const isIn = (patterns: string[]) => patterns.some((pattern) => matches(path, pattern));
  const isOpen = (!allowedRoutes || isIn(allowedRoutes)) && !(disabledRoutes && isIn(disabledRoutes));
  if (!isOpen) logger.warn(`${path} is restricted and will not open`);
  return isOpen;
}
