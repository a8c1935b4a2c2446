import type { Logger } from '@/services/logging/logger';

/** Waits for a query's result. If the query fails, logs its details and rethrows the error. */
export async function logAndRethrow<Result>(
  result: Promise<Result>,
  logger: Logger,
  message: string,
  ...details: unknown[]
): Promise<Result> {
  try {
    return await result;
  } catch (failure) {
    logger.error(message, ...details, failure);
    throw failure;
  }
}
