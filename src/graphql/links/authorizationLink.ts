import { SetContextLink } from '@apollo/client/link/context';
import { AuthManager } from '@/account/authManager';
import type { EventContextValue } from '@/database/eventDatabase';
import type { EnvironmentConfig } from '@/services/settings/configuration';

/** Asks for the token at every operation, so that a refreshed one is used from the next one on. */
export const getAuthorizationLink = (
  { environment }: EnvironmentConfig,
  context?: EventContextValue,
): SetContextLink =>
  new SetContextLink(async (operationContext) => {
    if (!context?.eventId) return operationContext;
    const { eventId } = context;
    const tokenHeaders = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
    // The event tells the error link whose login to renew.
    return {
      eventId,
      environment,
      ...operationContext,
      headers: { ...operationContext.headers, ...tokenHeaders },
    };
  });
