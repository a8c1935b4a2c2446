import { AuthManager } from '@/account/authManager';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('getRefreshBearerToken');

/**
 * Refreshes a token that the service has refused, even if it hasn't expired. Returns whether it is worth repeating the
 * request. If the login service ends the login instead, `AuthManager` removes the attendee's data from the phone.
 */
export async function refreshBearerToken(environment: string, eventId: string): Promise<boolean> {
  const authManager = AuthManager.getInstance();
  try {
    if (authManager.isLoggedInAsAttendee(eventId)) await authManager.refreshToken(eventId, environment, true);
    return true;
  } catch (error) {
    logger.warn(
      `refreshToken: Unable to refresh token for eventId ${eventId} environment ${environment}`,
      error,
    );
    return false;
  }
}
