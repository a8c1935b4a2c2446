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

/** Asks the service to change the schedule: once, and once more with a new token if that was the trouble. */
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

/** On bad Wi-Fi it may be only the answer that is lost. A swap is made whole or not at all, so one session tells. */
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
    // If it was made, the replication brings it.
    logger.warn('Could not ask whether the schedule was changed', error);
    return false;
  }
}
