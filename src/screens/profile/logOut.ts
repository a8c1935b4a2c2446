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

/** Ends the login. A login service that can't be reached doesn't keep anybody's data on the phone. */
export async function logOut(
  client: ApolloClient,
  { environment, eventId, attendeeId }: { environment: string; eventId: string; attendeeId: string },
): Promise<void> {
  const authManager = AuthManager.getInstance();
  try {
    const headers = await authManager.getTokenHeaders(eventId, environment);
    await client.mutate({ mutation: LOGOUT, variables: { environment, eventId }, context: { headers } });
  } catch (error) {
    logger.warn('The login service did not hear of the logout', error);
  }
  await client.mutate({ mutation: DELETE_USER_DATA, variables: { eventId, attendeeId } });
  await authManager.deleteAccessToken(eventId, environment);
  await updateReplicationForAuthenticationChange(client, environment, eventId);
  removeFromLogContext('attendeeId');
  Analytics.getInstance().clearBaseProperties();
  await setDatadogUser(environment, {});
}
