import type { ApolloClient } from '@apollo/client';
import type { AccessToken } from '@/account/accessTokens';
import { AuthManager } from '@/account/authManager';
import { getEventDatabase } from '@/database/eventDatabase';
import type { EventReplicatorType } from '@/graphql/enums/events';
import {
  type EventReplicationConfig,
  eventReplicatorType,
} from '@/graphql/resolvers/sync/eventReplicationConfig';
import { randomUUID } from '@/platform/cryptography/randomUUID';
import { purgeDocumentsByChannel } from '@/platform/documentDatabase';
import { getEventRecord, getEventReplicationConfig, setEventReplicationConfig } from './eventRecords';
import { getSyncSession, type SessionRequest, type SessionResult } from './syncSession';

interface Options {
  preview?: boolean;
  resetCheckpoint?: boolean;
}

/**
 * Determines whose documents are replicated from now on, and requests a sync session for them. Rejects if the login
 * can't be refreshed for the moment, so that the event doesn't continue anonymously.
 */
export async function getReplicationConfig(
  client: ApolloClient,
  environment: string,
  eventId: string,
  { preview = false, resetCheckpoint = false }: Options = {},
): Promise<EventReplicationConfig> {
  const authManager = AuthManager.getInstance();
  // At the event's tabs, the terms of a magic link have been either accepted or declined, so its token is no longer
  // needed.
  if (!preview) await authManager.deleteMagicLinkAccessToken(eventId, environment);
  const token = await authManager.getValidAccessTokenOrNull(eventId, environment);
  const stored = await getEventReplicationConfig(client, environment, eventId);
  const replicatorType = chooseType(preview, Boolean(token?.bearerToken));
  const isSameReplicator = stored?.replicatorType === replicatorType;
  const deviceId = isSameReplicator ? stored.deviceId : randomUUID();

  const record = await getEventRecord(client, environment, eventId);
  const request = {
    client,
    environment,
    eventId,
    deviceId,
    isPreview: preview,
    accessCode: record?.accessCode,
  };
  const session = await getSessionFor(token, request);
  // If the service has ended the login, the app informs the attendee before the event continues anonymously.
  const hasLoginEnded = !preview && !token && authManager.takeEndedLogin(eventId);
  const config = {
    replicatorType,
    replicatorId: `${eventId}-${replicatorType}`,
    ...session,
    ...(hasLoginEnded && { channels: undefined, authenticationTimedOut: true }),
    deviceId,
    resetCheckpoint: resetCheckpoint || !isSameReplicator || stored.resetCheckpoint,
  };
  if (stored) await purgeFormerAttendee(environment, eventId, stored, config);
  await setEventReplicationConfig(client, environment, eventId, config);
  return config;
}

/**
 * Requests the session. The attendee can still decline the terms of a magic link, so its token is only used if
 * anonymous users get no session.
 */
async function getSessionFor(token: AccessToken | null, request: SessionRequest): Promise<SessionResult> {
  if (token?.type === 'MagicLinkAccessToken') {
    const anonymous = await getSyncSession(request);
    if (!anonymous.accessCodeRequired && !anonymous.loginRequired) return anonymous;
  }
  return getSyncSession({ ...request, bearerToken: token?.bearerToken });
}

function chooseType(isPreview: boolean, isLoggedIn: boolean): EventReplicatorType {
  if (isPreview) return eventReplicatorType.PREVIEW;
  return isLoggedIn ? eventReplicatorType.USER : eventReplicatorType.DEVICE;
}

/**
 * Deletes documents of a former attendee that were still replicated while the logout deleted the others. They are found
 * by the channels that the new session no longer has.
 */
async function purgeFormerAttendee(
  environment: string,
  eventId: string,
  before: { channels: EventReplicationConfig['channels'] | null },
  after: EventReplicationConfig,
): Promise<void> {
  const formerChannels = before.channels?.private ?? [];
  const isSessionUnknown = !after.channels && after.replicatorType === eventReplicatorType.USER;
  const channels = isSessionUnknown ? formerChannels : (after.channels?.private ?? []);
  const lostChannels = formerChannels.filter((channel) => !channels.includes(channel));
  if (lostChannels.length === 0) return;
  const { name } = await getEventDatabase(environment, eventId);
  await purgeDocumentsByChannel(name, lostChannels);
}
