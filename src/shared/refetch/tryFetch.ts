import { Logger } from '@/services/logging/logger';

const logger = new Logger('useRefetch');

/**
 * Runs a request that the user hasn't asked for. If it fails, the screen keeps showing what it has, so the error is
 * only logged. Returns whether the request succeeded.
 */
export async function tryFetch(fetch: () => unknown): Promise<boolean> {
  try {
    await fetch();
    return true;
  } catch (error) {
    logger.warn('Could not fetch', error);
    return false;
  }
}
