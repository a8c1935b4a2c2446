import { getConfigChannelNames } from '@/database/announcements/pubNubConfigs';
import { getEventDatabase } from '@/database/eventDatabase';
import { isLoggedOut } from '@/graphql/resolvers/announcements/pubNubConfig';
import { removeHyphenFrom } from '@/services/announcements/announcementChannels';
import type { EventKey } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { getAttendee } from './getAttendee';
import { describeFailure, isForbidden } from './pubNubClient';
import type { PubNubManager } from './pubNubManager';
import { enqueuePushChange, PubNubPushClient } from './pubNubPushClient';
import { teardownRetiredConfigs } from './retiredConfigs';

const MAX_ATTEMPTS = 3;

const logger = new Logger('PubNubPushClient');

interface PendingRegistration {
  isAllowed: boolean;
  done: Promise<void>;
}

/**
 * Registrations that wait in the queue, by event. The app requests one whenever it returns to the foreground. If one is
 * already waiting, it takes the new choice, so that the queue stays short.
 */
const pendingRegistrations = new Map<string, PendingRegistration>();

async function register(manager: PubNubManager, event: EventKey, isAllowed: boolean, needsKey: boolean) {
  const config = { ...(await manager.getPubNubConfig(event, needsKey)), device: manager.deviceToken };
  // Stored first, because a logout needs the device token to remove the registrations.
  await manager.saveConfig(config);
  // If the attendee has logged out in the meantime, the logout has found no registrations to remove. So none may be
  // added now.
  if (await isLoggedOut(await getEventDatabase(event.environment, event.eventId), config.attendeeId)) return;
  const push = await PubNubPushClient.create(config);
  const registered = (await push.listChannels()).filter((name) =>
    name.includes(removeHyphenFrom(event.eventId)),
  );
  const wanted = isAllowed ? getConfigChannelNames(config) : [];
  await push.addChannels(wanted.filter((name) => !registered.includes(name)));
  const unwanted = registered.filter((name) => !wanted.includes(name));
  const isOwn = (name: string) => getConfigChannelNames(config).includes(name);
  await push.removeChannels(unwanted.filter(isOwn));
  // Channels of a former attendee, whose key had expired before the logout reached the service. If the new key doesn't
  // open them, `clearStrandedDevices` removes them with the whole device.
  await push.removeChannels(unwanted.filter((name) => !isOwn(name))).catch((failure: unknown) => {
    if (!isForbidden(failure)) throw failure;
    logger.warn('Error while removing channels', describeFailure(failure));
  });
}

/** Registers the device for the event's push channels. Has to run within `enqueuePushChange`. */
export async function registerWithRetries(manager: PubNubManager, event: EventKey, isAllowed: boolean) {
  if (!manager.deviceToken.token) return;
  // Completes previous logouts first. Afterwards, they would also remove the channels that both users have.
  await teardownRetiredConfigs(event.eventId);
  let lastFailure: unknown;
  for (let attempt = 0; attempt < MAX_ATTEMPTS; attempt++) {
    try {
      return await register(manager, event, isAllowed, isForbidden(lastFailure));
    } catch (failure) {
      lastFailure = failure;
    }
  }
  const message = isAllowed
    ? 'Error while adding push channels and hence push notifications may not work'
    : 'Error while removing channels';
  logger.warn(message, describeFailure(lastFailure));
  throw new Error(message);
}

/**
 * Registers the device for exactly the push channels of the event's user, or for none if push messages aren't allowed.
 */
export function syncPushChannelsForEvent(manager: PubNubManager, event: EventKey, isAllowed: boolean) {
  const key = `${event.environment}/${event.eventId}`;
  const pending: PendingRegistration = pendingRegistrations.get(key) ?? {
    isAllowed,
    done: enqueuePushChange(() => {
      pendingRegistrations.delete(key);
      return registerWithRetries(manager, event, pending.isAllowed);
    }),
  };
  pending.isAllowed = isAllowed;
  pendingRegistrations.set(key, pending);
  return pending.done;
}

/** Whether the device gets push messages. Attendees can turn them off, anonymous users always get them. */
export async function isPushAllowed(manager: PubNubManager, event: EventKey, caller: string) {
  if (!manager.deviceToken.token) return false;
  const attendee = await getAttendee(manager.client, event.environment, event.eventId, caller);
  return attendee?.allowNotifications !== false;
}

/** Applies the attendee's choice about push messages, which may have changed on another device. */
export async function updatePushChannelsForCurrentEventOnAppFocus(manager: PubNubManager, event: EventKey) {
  if (!manager.deviceToken.token) return;
  const caller = 'updatePushChannelsForCurrentEventOnAppFocus';
  const attendee = await getAttendee(manager.client, event.environment, event.eventId, caller);
  if (attendee?.id) await syncPushChannelsForEvent(manager, event, attendee.allowNotifications !== false);
}

/**
 * Registers the device for push messages of a downloaded event, which the user may not open for days. Never rejects.
 */
export async function setupPubNubForEvent(manager: PubNubManager | null, event: EventKey): Promise<void> {
  if (!manager) return;
  try {
    await syncPushChannelsForEvent(
      manager,
      event,
      await isPushAllowed(manager, event, 'setupPubNubForEvent'),
    );
  } catch (failure) {
    logger.error('failed to setup pubnub for event', describeFailure(failure));
  }
}
