import { systemDatabase } from '@/database/systemDatabase';
import type { LaunchOptions } from '@/platform/shell/launchOptions';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { findOrCreateDeviceId, getIsDefaultApp } from '@/services/appIdentity';
import { Logger } from '@/services/logging/logger';
import {
  defaultEnvironment,
  type EnvironmentConfig,
  environmentConfigs,
  setDefault,
} from '@/services/settings/configuration';
import { BRANDED_APP_ALERT_KEY } from '@/shared/deviceStorage';

const logger = new Logger('MainApp');

/** Returns the environment that was chosen in the developer tools in an earlier run. */
async function readStoredEnvironment(): Promise<string | undefined> {
  const document = await systemDatabase.getAppDocument('Environment', '');
  const environment = document?.environment;
  return typeof environment === 'string' && environment in environmentConfigs ? environment : undefined;
}

async function rememberBrandedApp(): Promise<void> {
  if (await getIsDefaultApp()) return;
  try {
    await keyValueStorage.setItem(BRANDED_APP_ALERT_KEY, 'true');
  } catch (error) {
    logger.error('An error occurred on save data in local storage.', error);
  }
}

/**
 * Returns the configuration of the environment that the launch options name. Without one, the stored environment is
 * used, or else the default of the build.
 */
export async function chooseConfiguration(launchOptions: LaunchOptions): Promise<EnvironmentConfig> {
  let stored: string | undefined;
  try {
    stored = await readStoredEnvironment();
    await findOrCreateDeviceId();
  } catch (error) {
    console.error('Could not open and retrieve Environment document from system database.', error);
  }
  const config = await setDefault(
    launchOptions.configEnvironment ?? stored ?? defaultEnvironment,
    launchOptions,
  );
  rememberBrandedApp();
  return config;
}
