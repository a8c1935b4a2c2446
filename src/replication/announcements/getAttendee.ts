import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { getEventContext } from '@/database/eventDatabase';
import { getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import { GET_CURRENT_USER_DATA } from '@/graphql/operations/users';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { withTimeout } from '@/services/wait';

const logger = new Logger('pubNubPublicApi');

/**
 * Requests the profile of the logged-in attendee. After `timeoutMs`, the stored profile is used, if there is one.
 * Resolves to undefined if nobody is logged in.
 */
export async function getAttendee(
  client: ApolloClient,
  environment: string,
  eventId: string,
  caller: string,
  timeoutMs = 3000,
): Promise<AttendeeProfile | undefined> {
  const context = await getEventContext(environment, eventId);
  const { eventDatabase } = context;

  async function requestProfile(): Promise<AttendeeProfile | undefined> {
    const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
    if (Object.keys(headers).length === 0) return undefined;
    const { data } = await client.query({
      query: GET_CURRENT_USER_DATA,
      variables: { eventId },
      context: { ...context, headers },
      fetchPolicy: 'no-cache',
    });
    return data?.event?.user.profile ?? undefined;
  }

  const attendeeId = await getSignedInAttendeeId(eventDatabase);
  const stored =
    attendeeId && (await eventDatabase.getDocument<AttendeeProfile>('AttendeeLocal', attendeeId));
  const response = requestProfile().catch((failure: unknown) => {
    logger.error(`pubNub getAttendee failed - called from ${caller}`, toError(failure).message);
    if (stored) return stored;
    throw failure;
  });
  return stored ? withTimeout(timeoutMs, response, stored) : response;
}
