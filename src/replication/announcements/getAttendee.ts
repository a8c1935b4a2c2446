import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { getEventContext } from '@/database/eventDatabase';
import { GET_CURRENT_USER_DATA } from '@/graphql/operations/users';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('pubNubPublicApi');

/** Nothing when nobody is logged in to the event. */
export async function getAttendee(
  client: ApolloClient,
  environment: string,
  eventId: string,
  caller: string,
) {
  const context = await getEventContext(environment, eventId);
  const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
  if (Object.keys(headers).length === 0) return undefined;
  try {
    const { data } = await client.query({
      query: GET_CURRENT_USER_DATA,
      variables: { eventId },
      context: { ...context, headers },
      fetchPolicy: 'no-cache',
    });
    return data?.event?.user.profile ?? undefined;
  } catch (failure) {
    logger.error(`pubNub getAttendee failed - called from ${caller}`, toError(failure).message);
    throw failure;
  }
}
