/*
 * Logs a truthy error after rendering, and again when logger, message or error changes.
 */
import { useEffect } from 'react';
import type { Logger } from '@/services/logging/logger';

export function useLogError(logger: Logger, message: string, error: unknown): void {
  useEffect(() => {
    if (error) logger.error(message, error);
  }, [logger, message, error]);
}
