import type { Logger } from '@/services/logging/logger';

/** Writes down what a failed query was about, and passes its error on. */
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
