import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { isGateOpenForNonParameterizedRoute } from './routeGate';
import { URL_PREFIX } from './routes';

const logger = new Logger('navigation');

/** Opens a path of the app with the caller's `linkTo` function, unless a live preview restricts it. */
export function openURL(linkTo: ((path: string) => void) | undefined, path: string): void {
  const absolutePath = path.startsWith('/') ? path : `/${path}`;
  if (!linkTo || !isGateOpenForNonParameterizedRoute(absolutePath.replace(URL_PREFIX, ''))) return;
  try {
    linkTo(absolutePath);
  } catch (failure) {
    logger.error(`openURL failed for ${absolutePath}`, toError(failure).message);
  }
}
