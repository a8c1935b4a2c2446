import { useEffect } from 'react';
import type { Logger } from '@/services/logging/logger';

/** For a log line that ends with what the error says, instead of having the error beside it. */
export function useLogErrorMessage(logger: Logger, message: string, error?: { message: string }): void {
  useEffect(() => {
    if (error) logger.error(`${message}: ${error.message}`);
  }, [logger, message, error]);
}
