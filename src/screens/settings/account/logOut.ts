import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { getEventDatabase } from '@/database/eventDatabase';
import { getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import { evictPersonalData } from '@/graphql/cache/evictPersonalData';
import { REMOVE_ATTENDEE_DIGITAL_BADGE_INFO } from '@/graphql/operations/attendees';
import { LOGOUT } from '@/graphql/operations/login';
import { DELETE_USER_DATA, REVOKE_STREAM_JWT } from '@/graphql/operations/users';
import { updatePubNubOnLogout } from '@/replication/announcements/retiredConfigs';
import { updateReplicationForAuthenticationChange } from '@/replication/eventActions';
import { formatDate } from '@/services/dates';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { getServerTime } from '@/services/serverTime';
import { withTimeout } from '@/services/wait';

export interface Logout {
  client: ApolloClient;
  environment: string;
  eventId: string;
  isOnline: boolean;
}

/** After this time, the requests go on, but the attendee no longer waits for them. */
const LOGOUT_TIMEOUT_MS = 2000;

const logger = new Logger('useLogoutSession');

const waitBriefly = (work: Promise<void>): Promise<void> => withTimeout(LOGOUT_TIMEOUT_MS, work, undefined);

/**
 * Revokes the chat's tokens, and then ends the login on the service. In this order, since revoking the tokens requires
 * the login. Never rejects.
 */
async function tellServices({ client, environment, eventId, isOnline }: Logout, attendeeId?: string) {
  const input = { revokeTokensIssuedBefore: formatDate(getServerTime()) };
  try {
    const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
    await client
      .mutate({ mutation: REVOKE_STREAM_JWT, variables: { input, environment }, fetchPolicy: 'no-cache' })
      .catch((error) =>
        logger.error(
          `Error revoking stream JWT tokens for attendee: ${attendeeId} inside event: ${eventId}`,
          error,
        ),
      );
    if (!isOnline || Object.keys(headers).length === 0) return;
    await client.mutate({
      mutation: LOGOUT,
      variables: { environment, eventId },
      fetchPolicy: 'no-cache',
      context: { headers },
    });
  } catch (error) {
    logger.warn(`Logout api call error: ${toError(error).message}`, { error });
  }
}

/**
 * Logs the attendee out, and removes their data. Every step runs even if earlier ones have failed, and the first error
 * is thrown at the end. If the process dies meanwhile, the next start of the app finishes the logout.
 */
export async function logOut(logout: Logout): Promise<void> {
  const { client, environment, eventId, isOnline } = logout;
  const failures: unknown[] = [];
  async function attempt<Result>(step: () => Promise<Result> | Result): Promise<Result | undefined> {
    try {
      return await step();
    } catch (failure) {
      failures.push(failure);
    }
  }

  const attendeeId = await attempt(() => getEventDatabase(environment, eventId).then(getSignedInAttendeeId));

  async function removeAttendee(): Promise<void> {
    await waitBriefly(tellServices(logout, attendeeId));
    if (attendeeId) {
      await attempt(() => client.mutate({ mutation: DELETE_USER_DATA, variables: { eventId, attendeeId } }));
      await attempt(() =>
        client.mutate({ mutation: REMOVE_ATTENDEE_DIGITAL_BADGE_INFO, variables: { attendeeId } }),
      );
      if (isOnline) await waitBriefly(updatePubNubOnLogout(client, { environment, eventId }, attendeeId));
    }
    // If this throws, `AuthManager` retries the removal until it succeeds.
    if (failures.length > 0) throw failures[0];
  }

  await attempt(() => AuthManager.getInstance().endLogin(eventId, environment, removeAttendee));
  await attempt(() => evictPersonalData(client.cache));
  // Not awaited, since it first waits for a download that is in progress.
  updateReplicationForAuthenticationChange(client, environment, eventId).catch((error) =>
    logger.error('Could not update the replication after the logout', error),
  );
  if (failures.length > 0) throw failures[0];
}
