import type { ApolloClient } from '@apollo/client';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import type { EnrollmentPayload } from './enrollment';
import { refreshBearerToken } from './refreshBearerToken';
import { classifyFailure, type EnrollmentFailure } from './registrationErrors';

const UPDATE_ATTENDEE_SESSIONS = remoteGql(`
  mutation updateAttendeeSessions($sessionSwapInput: SessionSwapInput!) {
    sessionSwap(sessionSwapInput: $sessionSwapInput)
  }
`);

const GET_SESSION_ENROLLMENT = remoteGql(`
  query getSessionEnrollment($id: ID!) {
    sessionDetail(id: $id) { id enrolled }
  }
`);

type Outcome = { is: 'done' } | EnrollmentFailure;

const logger = new Logger('sessionSwap');

/**
 * Sends a schedule change to the service. If the service refuses the token, the change is sent once more with a new
 * one.
 */
export async function swapSessions(
  client: ApolloClient,
  environment: string,
  payload: EnrollmentPayload,
  hasLoggedOut: () => boolean,
): Promise<Outcome> {
  let outcome = await send(client, payload);
  if (hasLoggedOut()) return outcome;
  if (outcome.is === 'unauthorized' && (await refreshBearerToken(environment, payload.eventId))) {
    outcome = await send(client, payload);
  }
  return outcome.is === 'unexplained' && (await wasApplied(client, payload)) ? { is: 'done' } : outcome;
}

async function send(client: ApolloClient, payload: EnrollmentPayload): Promise<Outcome> {
  const sessionSwapInput = {
    sessionRegistrationId: payload.sessionRegistrations,
    sessionCancellationId: payload.sessionCancellations,
  };
  try {
    await client.mutate({ mutation: UPDATE_ATTENDEE_SESSIONS, variables: { sessionSwapInput } });
    return { is: 'done' };
  } catch (error) {
    logger.warn('The schedule was not changed', error);
    return classifyFailure(error);
  }
}

/**
 * Asks the service whether it has made the change, since only the response may have been lost. The service makes a
 * change completely or not at all, so one of its sessions is enough to tell.
 */
async function wasApplied(client: ApolloClient, payload: EnrollmentPayload): Promise<boolean> {
  const [addedId] = payload.sessionRegistrations;
  const id = addedId ?? payload.sessionCancellations[0] ?? '';
  try {
    const { data } = await client.query({
      query: GET_SESSION_ENROLLMENT,
      variables: { id },
      fetchPolicy: 'no-cache',
    });
    return data?.sessionDetail?.enrolled === Boolean(addedId);
  } catch (error) {
    // If the service has made the change, replication will bring it to the phone.
    logger.warn('Could not check whether the schedule was changed', error);
    return false;
  }
}
