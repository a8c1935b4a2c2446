/*
 * Connects the platform's notifications with the rest of the app: it obtains the device's token,
 * shows messages that arrive in the foreground, passes on taps and removes outdated notifications.
 * Callers supply the callbacks that store a token, decide whom a message is for and handle a tap.
 * Most failures are logged here rather than passed on, so that a problem with notifications
 * doesn't stop the caller.
 */
import { operatingSystem } from '@/platform/device/operatingSystem';
import { notifications } from '@/platform/push/notifications';
import type { PushMessage } from '@/platform/push/types';
import { buildSettings } from '@/platform/shell/buildSettings';
import { getDeviceInfo } from '../appIdentity';
import { Logger } from '../logging/logger';
import { getSandboxUrl } from '../settings/serviceUrls';
import type { DevicePushToken } from './announcementChannels';

type SetToken = (token: DevicePushToken) => void;
type HandlePress = (message: PushMessage) => void;

const logger = new Logger(operatingSystem === 'ios' ? 'PushNotificationIOS' : 'PushNotificationAndroid');

const logFailure = (message: string, error: unknown) =>
  logger.error(message, { error, deviceInfo: getDeviceInfo() });

/**
 * `getPushGateway` treats any `os` other than ios as Android's gateway, so the field can be left
 * out there.
 */
const toDeviceToken = (token: string): DevicePushToken =>
  operatingSystem === 'ios' ? { token, os: 'ios' } : { token };

/** Returns the message's payload, which some senders nest in another `data` field. */
export function getPayload({ data }: PushMessage): Record<string, unknown> | undefined {
  // An `entityId` at the top level marks the outer object as the payload, even if it has a `data`
  // field. A nested `data` that isn't an object, such as a string, is left where it is.
  if (data?.entityId || !(data?.data instanceof Object)) return data;
  return { ...data.data };
}

export async function addPushNotificationDefaultChannelForAndroid(): Promise<void> {
  if (operatingSystem !== 'android') return;
  await notifications
    .createDefaultChannel()
    .catch((error) => logFailure('Error while creating the notification channel:', error));
}

/**
 * Rejects if the token can't be fetched, unlike `registerAndGetDevicePushToken`, which logs the
 * error and leaves the token unset.
 */
export const getDevicePushToken = async () => toDeviceToken(await notifications.getToken());

export async function registerAndGetDevicePushToken(setToken: SetToken): Promise<void> {
  try {
    setToken(await getDevicePushToken());
  } catch (error) {
    logFailure('Error while fetching token:', error);
  }
}

export const onTokenRefresh = (setToken: SetToken) =>
  notifications.onToken((token) => setToken(toDeviceToken(token)));

/** Shows push messages that arrive while the app is in the foreground, except those for another user. */
export const onMessage = (isForUser: (message: PushMessage) => Promise<boolean>) =>
  notifications.onMessage(async (message) => {
    // Also catches a rejection of `isForUser`, in which case the message isn't shown.
    try {
      if (!(await isForUser(message))) return;
      const data = getPayload(message);
      // The message is shown with its payload already unnested. Its id is passed along if it is a
      // string; otherwise the notification is shown without one.
      await notifications.show(typeof data?.id === 'string' ? data.id : undefined, { ...message, data });
    } catch (error) {
      logger.warn('Could not show a push message', error);
    }
  }, getSandboxUrl(buildSettings));

/** Calls `handle` when the user taps a notification, whether the system or the app has shown it. */
export const onNotificationOpenedApp = (handle: HandlePress) => notifications.onPress(handle);

export function getInitialNotification(handle: HandlePress): void {
  try {
    const message = notifications.takeLaunchPress();
    // Runs inside the `try`, so an error thrown by `handle` is logged as well.
    if (message) handle(message);
  } catch (error) {
    logFailure('Error while opening push notification:', error);
  }
}

/** Removes the notifications of these announcements from the system's notification list. */
export function removeDeliveredNotifications(announcementIds: string[]): void {
  // The set accepts unknown values because a payload's id can have any type. One that is undefined
  // or no string simply doesn't match. The function returns before the notifications are gone.
  const ids = new Set<unknown>(announcementIds);
  notifications
    .listShown()
    .then((shown) => shown.filter((each) => ids.has(each.tag) || ids.has(getPayload(each)?.id)))
    .then((outdated) => Promise.all(outdated.map((each) => each.dismiss())))
    .catch((error) => logger.warn('Could not remove delivered notifications', error));
}
