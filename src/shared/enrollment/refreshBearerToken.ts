import { AuthManager } from '@/account/authManager';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('getRefreshBearerToken');

/**
 * Replaces a token that the service has refused, however good it looks, and says whether a second request is
 * worth it. If the login service ends the login instead, `AuthManager` takes the attendee's data off the phone.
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
