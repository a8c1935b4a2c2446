import { randomUUID } from '@/platform/cryptography/randomUUID';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { getPreferredLocales } from '@/platform/device/deviceLocale';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { Logger } from './logging/logger';
import { buildConfig } from './settings/configuration';

/** App id of the default app, which isn't branded for an organiser. */
const virtualAppId = '00000000-0000-0000-0000-000000000000';

const DEVICE_ID_KEY = 'deviceId';
const BUNDLE_ID_KEY = 'bundleId';

const logger = new Logger('findOrCreateDeviceId');

/** Describes the phone and the app in logs and analytics. */
export const appInfo = {
  language: getPreferredLocales()[0],
  os: operatingSystem,
  os_version: deviceInfo.osVersion,
  device_model: deviceInfo.model,
  application_version: `${deviceInfo.appVersion} (${deviceInfo.buildNumber})`,
  app_id: deviceInfo.appName,
  zozira_version: buildConfig.ZOZIRA_VERSION,
};

export type AppInfo = typeof appInfo;

let deviceId: string | null = null;

/** Returns the id of this installation, which is generated at the first start and kept in the app's storage. */
export async function findOrCreateDeviceId(): Promise<string> {
  if (deviceId) return deviceId;
  try {
    const stored = await keyValueStorage.getItem(DEVICE_ID_KEY);
    const id = stored || randomUUID();
    if (!stored) await keyValueStorage.setItem(DEVICE_ID_KEY, id);
    deviceId = id;
    return id;
  } catch (cause) {
    logger.error('failed to findOrCreateDeviceId', cause);
    throw new Error('failed to findOrCreateDeviceId', { cause });
  }
}

/** Returns the device id, or null until `findOrCreateDeviceId` has resolved. */
export const getDeviceId = (): string | null => deviceId;

export const getDeviceInfo = (): AppInfo & { device_id: string | null } => ({
  ...appInfo,
  device_id: deviceId,
});

export const getIsDefaultApp = async (): Promise<boolean> => Boolean(buildConfig.IS_DEFAULT_APP);

export const getAppId = async (): Promise<string | undefined> => buildConfig.MOBILE_CENTER_APP_ID;

export const getAppIdOrVirtual = async (): Promise<string | undefined> =>
  (await getIsDefaultApp()) ? virtualAppId : getAppId();

/** Returns the bundle id that was set in the developer tools, or else the app's own. */
export async function getBundleId(): Promise<string> {
  const stored = await keyValueStorage.getItem(BUNDLE_ID_KEY);
  if (stored) return stored;
  await keyValueStorage.setItem(BUNDLE_ID_KEY, deviceInfo.bundleId);
  return deviceInfo.bundleId;
}

export const setBundleId = (bundleId: string): Promise<void> =>
  keyValueStorage.setItem(BUNDLE_ID_KEY, bundleId);
