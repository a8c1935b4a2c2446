import { useEffect } from 'react';
import type { Logger } from '@/services/logging/logger';

/** Logs an error's message as part of the log text. `useLogError` logs the error as a separate value. */
export function useLogErrorMessage(logger: Logger, message: string, error?: { message: string }): void {
  useEffect(() => {
    if (error) logger.error(`${message}: ${error.message}`);
  }, [logger, message, error]);
}
