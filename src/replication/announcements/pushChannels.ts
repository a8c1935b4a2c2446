import { getConfigChannelNames } from '@/database/announcements/pubNubConfigs';
import { getEventDatabase } from '@/database/eventDatabase';
import { isLoggedOut } from '@/graphql/resolvers/announcements/pubNubConfig';
import { removeHyphenFrom } from '@/services/announcements/announcementChannels';
import { Logger } from '@/services/logging/logger';
import { getAttendee } from './getAttendee';
import { describeFailure, isForbidden } from './pubNubClient';
import type { EventKey, PubNubManager } from './pubNubManager';
import { enqueuePushChange, PubNubPushClient } from './pubNubPushClient';
import { teardownRetiredConfigs } from './retiredConfigs';

const MAX_ATTEMPTS = 3;

const logger = new Logger('PubNubPushClient');

interface PendingRegistration {
  isAllowed: boolean;
  done: Promise<void>;
}

/** Each return to the app asks anew. What waits for its turn takes the newer choice, so that nothing piles up. */
const pendingRegistrations = new Map<string, PendingRegistration>();

async function register(manager: PubNubManager, event: EventKey, isAllowed: boolean, needsKey: boolean) {
  const config = { ...(await manager.getPubNubConfig(event, needsKey)), device: manager.deviceToken };
  // Noted first: a logout has to know under which token there may be something to remove.
  await manager.saveConfig(config);
  // A logout that came first has found nothing to remove.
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
  // Left by an attendee whose key expired before the logout got through. Those go with the whole device.
  await push.removeChannels(unwanted.filter((name) => !isOwn(name))).catch((failure: unknown) => {
    if (!isForbidden(failure)) throw failure;
    logger.warn('Error while removing channels', describeFailure(failure));
  });
}

/** Only within `enqueuePushChange`. */
export async function registerWithRetries(manager: PubNubManager, event: EventKey, isAllowed: boolean) {
  if (!manager.deviceToken.token) return;
  // Any later, it would take the channels that both users have along.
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

/** Registers the device for exactly the channels of the event's user, or for none of the event. */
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

/** As the attendee has chosen. Visitors, and those who have not chosen, get push messages. */
export async function isPushAllowed(manager: PubNubManager, event: EventKey, caller: string) {
  if (!manager.deviceToken.token) return false;
  const attendee = await getAttendee(manager.client, event.environment, event.eventId, caller);
  return attendee?.allowNotifications !== false;
}

/** The attendee may have chosen otherwise on another device. */
export async function updatePushChannelsForCurrentEventOnAppFocus(manager: PubNubManager, event: EventKey) {
  if (!manager.deviceToken.token) return;
  const caller = 'updatePushChannelsForCurrentEventOnAppFocus';
  const attendee = await getAttendee(manager.client, event.environment, event.eventId, caller);
  if (attendee?.id) await syncPushChannelsForEvent(manager, event, attendee.allowNotifications !== false);
}

/** For an event that has come onto the phone, and may not be opened for days. Never fails. */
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
