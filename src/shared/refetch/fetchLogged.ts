import { Logger } from '@/services/logging/logger';

const logger = new Logger('useRefetch');

/** For what a screen fetches unasked: when that fails, it goes on showing what it has. */
export async function fetchLogged(fetch: () => unknown): Promise<void> {
  try {
    await fetch();
  } catch (error) {
    logger.warn('Could not fetch', error);
  }
}
