import type { ApolloClient } from '@apollo/client';
import { AuthManager } from '@/account/authManager';
import {
  deleteRetiredPubNubConfig,
  getConfigChannelNames,
  getPushKeyset,
  getRetiredPubNubConfigs,
  type PubNubConfig,
  type PubNubGrant,
} from '@/database/announcements/pubNubConfigs';
import { saveStrandedDevice } from '@/database/announcements/strandedDevices';
import { getEventContext } from '@/database/eventDatabase';
import { REMOVE_PUB_NUB_CONFIG } from '@/graphql/operations/pubNub';
import { FetchError, fetchRequest } from '@/graphql/resolverFramework/fetchRequest';
import { buildGrantRequest } from '@/services/announcements/pubNubGrants';
import type { EventKey } from '@/services/eventKey';
import { RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { getConfig } from '@/services/settings/configuration';
import { describeFailure, isForbidden, isPermanentFailure } from './pubNubClient';
import { enqueuePushChange, PubNubPushClient } from './pubNubPushClient';

const logger = new Logger('PubNubConfigMutation');

const removeChannels = async (config: PubNubConfig, channels: string[]) =>
  (await PubNubPushClient.create(config)).removeChannels(channels);

/**
 * Requests a new key. If the service no longer accepts the attendee's login, requests an anonymous one, which only
 * opens the public channels.
 */
async function requestKey(
  config: PubNubConfig,
  asAttendee = Boolean(config.attendeeId),
): Promise<PubNubGrant> {
  const { eventId, environment } = config;
  const login = asAttendee ? await AuthManager.getInstance().getTokenHeaders(eventId, environment) : {};
  const request = buildGrantRequest(config, Boolean(login.Authorization), login);
  try {
    return await (await fetchRequest(request.build())).json();
  } catch (failure) {
    if (login.Authorization && isPermanentFailure(failure)) return requestKey(config, false);
    throw failure;
  }
}

/** Removes the push registrations with a new key. Resolves to false if the key only opens some of the channels. */
async function removeChannelsWithNewKey(config: PubNubConfig): Promise<boolean> {
  const { authKey, channels } = await requestKey(config);
  const renewed = { ...config, authKey };
  const opened = getConfigChannelNames(config).filter((name) => channels.includes(name));
  await removeChannels(renewed, opened).finally(() => revokeKey(renewed));
  return opened.length === getConfigChannelNames(config).length;
}

/** Removes the push registrations. Resolves to false if the service refuses that permanently. */
async function removeRegistrations(config: PubNubConfig): Promise<boolean> {
  const channels = getConfigChannelNames(config);
  try {
    return await removeChannels(config, channels).then(
      () => true,
      (failure: unknown) => {
        if (!isForbidden(failure)) throw failure;
        return removeChannelsWithNewKey(config);
      },
    );
  } catch (failure) {
    logger.error('Error while removing channels', { status: describeFailure(failure), channels });
    if (isPermanentFailure(failure)) return false;
    throw new Error('Error while removing channels');
  }
}

/** Revokes the key, with the attendee's token if it is still valid, otherwise anonymously. */
async function revokeKey(config: PubNubConfig, asAttendee = Boolean(config.attendeeId)): Promise<void> {
  const { eventId, environment, authKey } = config;
  const login = asAttendee ? await AuthManager.getInstance().getTokenHeaders(eventId, environment) : {};
  const path = login.Authorization ? '' : `/${encodeURIComponent(eventId)}`;
  const request = new RequestBuilder({ headers: { ...login, 'auth-key': authKey } })
    .url(`${getConfig(environment).tarnelService.url}/pub-nub-auth${path}`)
    .query('environment', environment)
    .delete();
  try {
    await fetchRequest(request.build());
  } catch (failure) {
    if (!(failure instanceof FetchError && failure.statusCode)) throw failure;
    if (login.Authorization && failure.statusCode === 401) return revokeKey(config, false);
    logger.warn(`Error revoking pubNub auth key, code: ${failure.statusCode}`);
  }
}

/** Removes the push registrations, then revokes the key, which is needed for that. */
async function teardownEventChannels(config: PubNubConfig): Promise<void> {
  const { uuid, device } = config;
  if (device?.token && !(await removeRegistrations(config))) {
    await saveStrandedDevice({ id: uuid, device, subscribeKey: getPushKeyset(config).subscribeKey });
  }
  await revokeKey(config);
  await deleteRetiredPubNubConfig(config);
}

/**
 * Removes what logouts and deletions have left at the services, of one event or of all. Has to run within
 * `enqueuePushChange`.
 */
export async function teardownRetiredConfigs(eventId?: string): Promise<void> {
  for (const config of await getRetiredPubNubConfigs()) {
    if (!eventId || config.eventId === eventId) await teardownEventChannels(config);
  }
}

/**
 * Removes the push registrations and keys that logouts and deletions have left, of one event or of all. Those that fail
 * are kept for a later call.
 */
export const enqueueRetiredConfigTeardown = (eventId?: string): Promise<void> =>
  enqueuePushChange(() => teardownRetiredConfigs(eventId));

/** Removes the attendee's push registrations and key at a logout. Never rejects: whatever fails is repeated later. */
export async function updatePubNubOnLogout(
  client: ApolloClient,
  { environment, eventId }: EventKey,
  attendeeId: string,
): Promise<void> {
  try {
    const context = await getEventContext(environment, eventId);
    await client.mutate({ mutation: REMOVE_PUB_NUB_CONFIG, variables: { eventId, attendeeId }, context });
    await enqueueRetiredConfigTeardown(eventId);
  } catch (failure) {
    logger.warn('Could not remove the push registrations after the logout', describeFailure(failure));
  }
}
