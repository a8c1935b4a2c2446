import { Logger } from '@/services/logging/logger';

const logger = new Logger('useRefetch');

/** For what a screen fetches unasked: when that fails, it goes on showing what it has. Answers whether it came. */
export async function tryFetch(fetch: () => unknown): Promise<boolean> {
  try {
    await fetch();
    return true;
  } catch (error) {
    logger.warn('Could not fetch', error);
    return false;
  }
}
