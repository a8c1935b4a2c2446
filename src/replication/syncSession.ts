import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import { FetchError } from '@/graphql/resolverFramework/fetchRequest';
import type { EventReplicationConfig } from '@/graphql/resolvers/sync/eventReplicationConfig';
import type { SyncSession } from '@/graphql/resolvers/sync/syncSessions';
import { toError } from '@/services/errors';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';

const GET_USER_SYNC_SESSION = localGql(`
  query getUserSyncSession($environment: String!, $eventId: ID!, $deviceId: ID!) {
    userSyncSession(environment: $environment, eventId: $eventId, deviceId: $deviceId) @client {
      session_id channels
    }
  }
`);

const GET_DEVICE_SYNC_SESSION = localGql(`
  query getDeviceSyncSession(
    $environment: String!
    $eventId: ID!
    $isPreview: Boolean!
    $deviceId: ID!
    $accessCode: String
  ) {
    deviceSyncSession(
      environment: $environment
      eventId: $eventId
      isPreview: $isPreview
      deviceId: $deviceId
      accessCode: $accessCode
    ) @client {
      session_id channels
    }
  }
`);

/** A sync session with its channels, or the reasons why there is none. */
export type SessionResult = Omit<
  EventReplicationConfig,
  'replicatorType' | 'replicatorId' | 'deviceId' | 'resetCheckpoint'
>;

export interface SessionRequest {
  client: ApolloClient;
  environment: string;
  eventId: string;
  deviceId: string;
  isPreview: boolean;
  /** The attendee's token. With it, the session includes the attendee's private channels. */
  bearerToken?: string;
  accessCode?: string;
}

const NO_SESSION: SessionResult = {
  syncSessionId: '',
  loginRequired: false,
  accessCodeRequired: false,
  eventNotFound: false,
};

/** Why the sync service refuses a session to an anonymous user, by the status of its response. */
const REFUSALS = new Map<number | undefined, Partial<SessionResult>>([
  [404, { eventNotFound: true }],
  [403, { loginRequired: true }],
  [400, { accessCodeRequired: true }],
]);

const logger = new Logger('replicationSyncSession');

/** Requests a sync session. Never rejects: if there is no session, the result has no channels. */
export async function getSyncSession(request: SessionRequest): Promise<SessionResult> {
  if (!request.bearerToken) return getDeviceSession(request);
  const { client, environment, eventId, deviceId } = request;
  try {
    const { data } = await client.query({
      query: GET_USER_SYNC_SESSION,
      variables: { environment, eventId, deviceId },
      fetchPolicy: 'no-cache',
    });
    return toResult(data?.userSyncSession);
  } catch (failure) {
    // If the status 401 hasn't ended the login, it is a temporary error of the sync service, or the attendee has just
    // logged out.
    const hasLoginEnded = statusOf(failure) === 401 && AuthManager.getInstance().takeEndedLogin(eventId);
    if (!hasLoginEnded) return giveUp(failure);
    // Requests an anonymous session, only to learn whether the event now requires a login or an access code. Leaves out
    // its channels: the stored ones are still needed to delete the attendee's documents.
    const { channels, ...session } = await getDeviceSession(request);
    return { ...session, authenticationTimedOut: true };
  }
}

async function getDeviceSession(request: SessionRequest): Promise<SessionResult> {
  const { client, environment, eventId, deviceId, isPreview, accessCode } = request;
  try {
    const { data } = await client.query({
      query: GET_DEVICE_SYNC_SESSION,
      variables: { environment, eventId, isPreview, deviceId, accessCode },
      fetchPolicy: 'no-cache',
    });
    return toResult(data?.deviceSyncSession);
  } catch (failure) {
    const refusal = REFUSALS.get(statusOf(failure));
    return refusal ? { ...NO_SESSION, ...refusal } : giveUp(failure);
  }
}

const toResult = (session: Pick<SyncSession, 'session_id' | 'channels'> | undefined): SessionResult =>
  session ? { ...NO_SESSION, syncSessionId: session.session_id, channels: session.channels } : NO_SESSION;

const statusOf = (failure: unknown): number | undefined =>
  failure instanceof FetchError ? failure.statusCode : undefined;

function giveUp(failure: unknown): SessionResult {
  // Logs only the message, because the error contains the request with the attendee's token.
  logger.warn('Error in getting sync session, sync will not be setup.', toError(failure).message);
  return NO_SESSION;
}
