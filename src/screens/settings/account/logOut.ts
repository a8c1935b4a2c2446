import type { ApolloClient } from '@apollo/client';
import { Analytics } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import { LOGOUT } from '@/graphql/operations/login';
import { DELETE_USER_DATA } from '@/graphql/operations/users';
import { updateReplicationForAuthenticationChange } from '@/replication/eventActions';
import { Logger } from '@/services/logging/logger';
import { removeFromLogContext } from '@/services/logging/logging';
import { setDatadogUser } from '@/services/monitoring';

const logger = new Logger('logOut');

/** Ends the login. No service that is in trouble keeps anybody's data on the phone, nor anybody waiting. */
export async function logOut(
  client: ApolloClient,
  { environment, eventId, attendeeId }: { environment: string; eventId: string; attendeeId: string },
): Promise<void> {
  const authManager = AuthManager.getInstance();
  const reportSilence = (error: unknown) =>
    logger.warn('The login service did not hear of the logout', error);
  try {
    const headers = await authManager.getTokenHeaders(eventId, environment);
    client
      .mutate({ mutation: LOGOUT, variables: { environment, eventId }, context: { headers } })
      .catch(reportSilence);
  } catch (error) {
    reportSilence(error);
  }
  await authManager.endLogin(eventId, environment, () =>
    client.mutate({ mutation: DELETE_USER_DATA, variables: { eventId, attendeeId } }),
  );
  updateReplicationForAuthenticationChange(client, environment, eventId).catch((error) =>
    logger.error('Could not go on without the attendee', error),
  );
  removeFromLogContext('attendeeId');
  Analytics.getInstance().clearBaseProperties();
  await setDatadogUser(environment, {});
}
