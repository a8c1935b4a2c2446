import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { isGateOpenForNonParameterizedRoute } from './routeGate';
import { URL_PREFIX } from './routes';

const logger = new Logger('navigation');

/** Opens an address of the app with the link function of the caller's navigation. */
export function openURL(linkTo: ((path: string) => void) | undefined, path: string): void {
  const address = path.startsWith('/') ? path : `/${path}`;
  if (!linkTo || !isGateOpenForNonParameterizedRoute(address.replace(URL_PREFIX, ''))) return;
  try {
    linkTo(address);
  } catch (failure) {
    logger.error(`openURL failed for ${address}`, toError(failure).message);
  }
}
