import { operatingSystem } from '@/platform/device/operatingSystem';
import { notifications } from '@/platform/push/notifications';
import { PERMISSIONS_BLOCKED, PERMISSIONS_GRANTED, type PermissionStatus } from '@/platform/push/types';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { Logger } from '@/services/logging/logger';

const NOTIFICATION_PREFERENCE = 'NOTIFICATION_PREFERENCE';

export const logger = new Logger('NotificationProvider');

/**
 * Returns the notification permission. If the user has refused it on Android, it is "blocked" rather than "denied":
 * Android would ask a second time, but the app doesn't. If the user has granted it, the app may ask again later,
 * because Android withdraws the permissions of apps that aren't used for months.
 */
export async function getNotificationPermissionStatus(): Promise<PermissionStatus> {
  const status = await notifications.checkPermission();
  try {
    if (status === PERMISSIONS_GRANTED) await keyValueStorage.removeItem(NOTIFICATION_PREFERENCE);
    else if (await keyValueStorage.getItem(NOTIFICATION_PREFERENCE)) return PERMISSIONS_BLOCKED;
  } catch (error) {
    logger.error('Error reading the notification preference from device storage', error);
  }
  return status;
}

export async function requestNotificationPermission(): Promise<PermissionStatus> {
  const status = await notifications.requestPermission();
  if (operatingSystem === 'android') {
    await keyValueStorage
      .setItem(NOTIFICATION_PREFERENCE, JSON.stringify({ status: PERMISSIONS_BLOCKED }))
      .catch((error) => logger.error('Error writing to device storage', error));
  }
  return status;
}
