import { useEffect, useState } from 'react';
import { AuthManager } from '@/account/authManager';
import { useEventContext } from '@/database/eventContext';
import { toError } from '@/services/errors';
import type { Loadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('AppointmentWebViewScreen');

type Headers = Record<string, string>;

/**
 * Returns the HTTP headers that log the attendee in to the platform's pages. They are empty if there is no valid login.
 */
export function useTokenHeaders(retry: () => void): Loadable<Headers> {
  const { environment, eventId } = useEventContext();
  const [outcome, setOutcome] = useState<Headers | Error>();
  useEffect(() => {
    AuthManager.getInstance()
      .getTokenHeaders(eventId, environment)
      .then(setOutcome, (error) => {
        logger.warn('Could not get the access token', error);
        setOutcome(toError(error));
      });
  }, [eventId, environment]);

  if (!outcome) return { is: 'loading' };
  return outcome instanceof Error ? { is: 'failed', error: outcome, retry } : { is: 'ready', value: outcome };
}
