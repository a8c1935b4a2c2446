import { Linking } from 'react-native';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('openSystemSettings');

/**
 * Opens the system settings for the app, where users change its permissions. Undefined in browsers, which have no such
 * page.
 */
export const openSystemSettings =
  operatingSystem === 'web'
    ? undefined
    : () => void Linking.openSettings().catch((error) => logger.error('Could not open the settings', error));
